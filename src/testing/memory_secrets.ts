/*
 * Holds secrets in a Map; an unknown key reads as null, and deleting one does nothing.
 */
import type { SecretStorage } from '../core/platform/platform';

export class MemorySecrets implements SecretStorage {
  readonly values = new Map<string, string>();

  async read(key: string): Promise<string | null> {
    return this.values.get(key) ?? null;
  }

  async write(key: string, value: string): Promise<void> {
    // A second write under the same key replaces the value.
    this.values.set(key, value);
  }

  async delete(key: string): Promise<void> {
    this.values.delete(key);
  }

  async deleteAll(): Promise<void> {
    this.values.clear();
  }
}
