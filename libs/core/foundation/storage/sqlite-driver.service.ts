import { Capacitor } from '@capacitor/core';
import { CapacitorSQLite, SQLiteConnection, type SQLiteDBConnection } from '@capacitor-community/sqlite';
import type { StorageDriver, StoreHandle } from './storage-driver';

/** Keeps each value as JSON in a table of two columns. */
export class SqliteDriver implements StorageDriver {
  async open(database: string, store: string): Promise<StoreHandle | null> {
    if (!Capacitor.isNativePlatform()) return null;
    const connections = new SQLiteConnection(CapacitorSQLite);
    // After a reload of the app, for example to install an update, the phone still holds the former connection and refuses a
    // second one.
    await connections.checkConnectionsConsistency().catch(() => null);
    const connection = await connections.createConnection(database, false, 'no-encryption', 1, false);
    await connection.open();
    await connection.execute(`CREATE TABLE IF NOT EXISTS "${store}" (key TEXT PRIMARY KEY, value TEXT)`);
    return tableHandle(connection, store);
  }
}

function tableHandle(connection: SQLiteDBConnection, table: string): StoreHandle {
  return {
    async get(key) {
      const { values } = await connection.query(`SELECT value FROM "${table}" WHERE key = ?`, [key]);
      const row = values?.[0] as { value: string } | undefined;
      return row && (JSON.parse(row.value) as unknown);
    },
    async set(key, value) {
      const json = JSON.stringify(value ?? null);
      await connection.run(`INSERT OR REPLACE INTO "${table}" (key, value) VALUES (?, ?)`, [key, json]);
    },
    async remove(key) {
      await connection.run(`DELETE FROM "${table}" WHERE key = ?`, [key]);
    },
    async clear() {
      await connection.run(`DELETE FROM "${table}"`);
    },
  };
}
