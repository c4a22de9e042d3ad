import CssBaseline from '@mui/material/CssBaseline';
import { ThemeProvider } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { render } from 'vitest-browser-react';
import { type Destinations, DestinationsProvider } from '../app/destinations';
import { Messenger } from '../app/navigation/messenger';
import { MessengerHost } from '../app/navigation/messenger_host';
import { Navigator } from '../app/navigation/navigator';
import { PageStack } from '../app/navigation/page_stack';
import { pages } from '../app/pages';
import { themeOf } from '../app/theme/theme';
import { defaultBranding } from '../core/rules/branding';

/**
 * Shows a page as the application does: in its colours, on a stack of pages, with a place for messages. `others` are
 * the test's own pages, in place of those that this one opens.
 */
export async function showScreen(page: ReactNode, others?: Partial<Destinations>) {
  const stack = new PageStack();
  const messenger = new Messenger();
  const screen = await render(
    <ThemeProvider theme={themeOf(defaultBranding, false)}>
      <CssBaseline />
      <DestinationsProvider value={{ ...pages, ...others }}>
        <MessengerHost messenger={messenger}>
          <Navigator stack={stack}>{page}</Navigator>
        </MessengerHost>
      </DestinationsProvider>
    </ThemeProvider>,
  );
  return { ...screen, stack, messenger };
}
