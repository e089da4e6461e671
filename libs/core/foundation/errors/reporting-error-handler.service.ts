import { ErrorHandler, inject, Service } from '@angular/core';
import { ERROR_REPORTS } from './error-reports.token';

/** Reports errors that no code has caught, also those from before the library was loaded. */
@Service()
export class ReportingErrorHandler extends ErrorHandler {
  private readonly reports = inject(ERROR_REPORTS);

  override handleError(error: unknown): void {
    super.handleError(error);
    void this.reports.then((sdk) => sdk?.errorHandler.handleError(error));
  }
}
