import { ErrorHandler, inject, Service } from '@angular/core';
import { ERROR_REPORTS } from './error-reports.token';

/** Reports errors that no code has caught. Errors from before the reporting library is loaded are sent once it is there. */
@Service()
export class ReportingErrorHandler extends ErrorHandler {
  private readonly reports = inject(ERROR_REPORTS);

  override handleError(error: unknown): void {
    super.handleError(error);
    void this.reports.then((sdk) => sdk?.errorHandler.handleError(error));
  }
}
