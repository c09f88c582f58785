export {
  defaultScanProps,
  ScanComponent,
  type ScanComponentHandle,
  type ScanComponentProps,
} from './ScanComponent';

export const ScanCodeType = {Normal: 1, Jintra: 2} as const;
