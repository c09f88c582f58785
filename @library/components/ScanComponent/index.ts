export {
  defaultScanProps,
  ScanComponent,
  type ScanComponentHandle,
  type ScanComponentProps,
} from './ScanComponent';

/** The values of `type` in a result. No page uses them yet. */
export const ScanCodeType = {Normal: 1, Jintra: 2} as const;
