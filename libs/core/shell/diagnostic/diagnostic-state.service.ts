/*
 * Keeps the test results in local storage and publishes them to subscribers. Reading doesn't
 * publish, so a caller who wants the stored record shown passes it on to setState, whereas save
 * does both.
 */
import { inject, Service } from '@angular/core';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { BehaviorSubject, type Observable } from 'rxjs';
import { type DiagnosticRecord, NOTHING_TESTED } from './diagnostic-record';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** Holds and stores the results of the position and camera tests. */
@Service()
export class DiagnosticState {
  private readonly localDb = inject(LocalDbService);
  /**
   * Null until a record has been published for the first time.
   */
  private readonly record = new BehaviorSubject<DiagnosticRecord | null>(null);

  getState(): Observable<DiagnosticRecord | null> {
    return this.record.asObservable();
  }

  setState(record: DiagnosticRecord): void {
    this.record.next(record);
  }

  /** Reads the results from the phone's storage. */
  async read(): Promise<DiagnosticRecord> {
    const stored = await this.localDb.get<DiagnosticRecord>(STORE, keys.DIAGNOSTIC);
    if (stored) return stored;
    // Stores the empty record on first use, so that later reads find one.
    await this.localDb.set(STORE, keys.DIAGNOSTIC, NOTHING_TESTED);
    return NOTHING_TESTED;
  }

  async save(record: DiagnosticRecord): Promise<void> {
    // Writes first: if storing fails, subscribers keep the previous record.
    await this.localDb.set(STORE, keys.DIAGNOSTIC, record);
    this.setState(record);
  }
}
