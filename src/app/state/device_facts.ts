import { Observable } from '../../core/observable';
import { type AdminPage, adminPageFromStored } from '../../core/rules/admin_page';
import { type AppMode, appMode } from '../../core/rules/app_mode';
import { type DirectionSpace, directionSpaceFromStored } from '../../core/rules/direction';
import { type Edition, editionOf } from '../../core/rules/edition';
import { isObject, parseJson } from '../../core/server/readers';
import type { LocalStore } from '../../core/store/local_store';

/** What the university knows of the signed-in member of staff. */
export interface AcademyStaff {
  schoolId?: string;
  schoolName?: string;
  /** "VACATAIRE" for an adjunct lecturer. */
  category?: string | null;
  /** May validate grades. */
  validate?: boolean;
  /** Programme head. */
  responsable?: boolean;
}

/**
 * What the device knows of its establishment and of the person who uses it, read from the store at each call:
 * screens ask while they draw. Without an open store everything is absent.
 */
export abstract class DeviceFacts extends Observable {
  store: LocalStore | null = null;

  meta(key: string): string | null {
    return this.store?.meta(key) ?? null;
  }

  get serverUrl(): string | null {
    return this.meta('server_url');
  }

  get tenant(): string | null {
    return this.meta('tenant');
  }

  get userId(): string | null {
    return this.meta('user_id');
  }

  get userName(): string | null {
    return this.meta('user_name');
  }

  get mode(): AppMode | null {
    return appMode(this.meta('mode'));
  }

  get configured(): boolean {
    return this.serverUrl !== null && this.tenant !== null && this.mode !== null;
  }

  get edition(): Edition {
    return editionOf(this.meta('edition'));
  }

  get academy(): boolean {
    return this.edition === 'ACADEMY';
  }

  get academyStaff(): AcademyStaff | null {
    return jsonObject(this.meta('acad_staff'));
  }

  /** An adjunct lecturer. */
  get vacataire(): boolean {
    return this.mode === 'enseignant' && this.academyStaff?.category === 'VACATAIRE';
  }

  get academyValidator(): boolean {
    return this.academyStaff?.validate === true;
  }

  /** A university lecturer, adjunct or not. */
  get academyTeacher(): boolean {
    const staff = this.academyStaff;
    return this.mode === 'enseignant' && staff !== null && staff.responsable !== true;
  }

  /** A programme head. */
  get academyResponsable(): boolean {
    return this.mode === 'enseignant' && this.academyStaff?.responsable === true;
  }

  /** A lecturer's screens speak of the university even when the account's own edition says otherwise. */
  get teacherEdition(): Edition {
    return this.academyTeacher ? 'ACADEMY' : this.edition;
  }

  get direction(): DirectionSpace | null {
    if (this.mode !== 'enseignant' || this.vacataire) return null;
    return directionSpaceFromStored(this.meta('direction'));
  }

  /** The administration sign-in page that this device is bound to. */
  get adminPage(): AdminPage | null {
    return adminPageFromStored(this.meta('admin_page'));
  }

  get deviceCode(): string | null {
    return this.meta('device_code');
  }

  get deviceLabel(): string | null {
    return this.meta('device_label');
  }
}

/** A stored JSON text as an object; anything else reads as absent. */
export function jsonObject<T extends object>(stored: string | null): T | null {
  const value = parseJson(stored);
  return isObject(value) ? (value as T) : null;
}
