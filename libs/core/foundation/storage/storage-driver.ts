/** A way to store values on the device. */
export interface StorageDriver {
  /** Opens the database; null when the device doesn't offer this way. */
  open(database: string, store: string): Promise<StoreHandle | null>;
}

export interface StoreHandle {
  get(key: string): Promise<unknown>;
  set(key: string, value: unknown): Promise<unknown>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}
