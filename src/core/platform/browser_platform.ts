/*
 * Gathers the browser's implementation of each device service into the one object that the
 * application receives. Some are shared module objects, others are made anew at each call.
 */
import { browserCamera } from './camera';
import { browserClipboard } from './clipboard_io';
import { BrowserCoursFiles } from './cours_files_io';
import { BrowserDatabaseFiles } from './database_files';
import { shellSettings } from './device_shell';
import { BrowserOpenedFiles } from './file_view_io';
import { browserLinks } from './lien_externe_io';
import { browserPicker } from './picker';
import type { Platform } from './platform';
import { ShellPush } from './push_io';
import { BrowserNotifications } from './reminders_io';
import { BrowserSecretStorage } from './secret_storage';
import { createHttpClient } from './tls_client_io';
import { browserVoice } from './voice_io';

/** The application in a browser page served by the device shell. */
export function browserPlatform(): Platform {
  // Making the database files starts their worker at once, so a second call would start a second
  // worker. The HTTP client is handed over as a function, for the caller to make its own.
  return {
    settings: shellSettings(),
    secrets: new BrowserSecretStorage(),
    database: new BrowserDatabaseFiles(),
    coursFiles: new BrowserCoursFiles(),
    picker: browserPicker,
    camera: browserCamera,
    openedFiles: new BrowserOpenedFiles(),
    notifications: new BrowserNotifications(),
    push: new ShellPush(),
    links: browserLinks,
    clipboard: browserClipboard,
    voice: browserVoice,
    createHttpClient,
  };
}
