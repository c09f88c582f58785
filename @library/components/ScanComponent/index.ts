export {
  defaultScanProps,
  ScanComponent,
  type ScanComponentHandle,
  type ScanComponentProps,
} from './ScanComponent';

/** As results name it. No page tells them apart now. */
export const ScanCodeType = {Normal: 1, Jintra: 2} as const;
