/** Whether the test was passed; null until it has been completed. */
type TestState = boolean | null;

/** Results of the tests on this phone, with the passenger's answers. */
export interface DiagnosticRecord {
  GEOLOCATION: { state: TestState; precise: boolean | null; otherApp: boolean | null };
  CAMERA: { state: TestState; acceptPermission: boolean; hardwareIsGood: boolean };
}

export const NOTHING_TESTED: DiagnosticRecord = {
  GEOLOCATION: { state: null, precise: null, otherApp: null },
  CAMERA: { state: null, acceptPermission: false, hardwareIsGood: false },
};

/** The step that is shown. Without a value, the sheet shows its first step and the page its overview. */
export type DiagnosticStep =
  | 'starter'
  | 'geolocation'
  | 'geolocation-from-starter'
  | 'camera'
  | 'thanks-good'
  | 'thanks-fail'
  | 'picture'
  | 'payment'
  | 'skipPicture'
  | null
  | undefined
  | false;
