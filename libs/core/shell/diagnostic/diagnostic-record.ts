/** Null as long as the test was never ended. */
type TestState = boolean | null;

/** What the passenger has found out about this phone. */
export interface DiagnosticRecord {
  GEOLOCATION: { state: TestState; precise: boolean | null; otherApp: boolean | null };
  CAMERA: { state: TestState; acceptPermission: boolean; hardwareIsGood: boolean };
}

export const NOTHING_TESTED: DiagnosticRecord = {
  GEOLOCATION: { state: null, precise: null, otherApp: null },
  CAMERA: { state: null, acceptPermission: false, hardwareIsGood: false },
};

/** None: the beginning, or the page's overview. */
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
