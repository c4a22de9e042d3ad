/*
 * Renders the splash and the question screen to HTML strings once, as the module loads. The
 * question's markup is then rewritten: image preloads go, picture sources become a plain colour,
 * and `data-testid` becomes `data-key`.
 */
import CssBaseline from '@mui/material/CssBaseline';
import { ThemeProvider } from '@mui/material/styles';
import { renderToString } from 'react-dom/server';
import { SplashScreen } from '../src/app/root/splash_screen';
import { QuestionScreen } from '../src/app/screens/welcome/question_screen';
import { themeOf } from '../src/app/theme/theme';
import { defaultBranding } from '../src/core/rules/branding';

export const splash = renderToString(<SplashScreen />);

/**
 * The handlers can be empty, as `renderToString` writes no event handlers into its HTML.
 */
const asked = renderToString(
  <ThemeProvider theme={themeOf(defaultBranding, false)}>
    <CssBaseline />
    <QuestionScreen onChoice={() => {}} onSkip={() => {}} />
  </ThemeProvider>,
);

const PALE = `data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' style='background:%23EEF1FB'/%3E`;

/** Its pictures come with the application: they would hold up what it takes to answer. */
export const question = asked
  .replaceAll(/<link rel="preload" as="image"[^>]*>/g, '')
  .replaceAll(/(<img [^>]*src=")[^"]*/g, `$1${PALE}`)
  .replaceAll('data-testid', 'data-key');
