/*
 * Draws themed elements once and reads their computed colours under both looks, changing nothing
 * but the root's `color-scheme` in between. `draw` renders a fixed set of samples for a branding
 * and returns a finder by text; `colours` switches the look and measures one sample. A last test
 * checks how the base styles wrap a long heading.
 */
import Button from '@mui/material/Button';
import CssBaseline from '@mui/material/CssBaseline';
import { ThemeProvider } from '@mui/material/styles';
import { afterEach, describe, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Branding, defaultBranding } from '../../core/rules/branding';
import { StatusPill } from '../kit/marks';
import { alpha, blend, PRIMARY } from './palette';
import { themeOf } from './theme';

const root = document.documentElement;

afterEach(() => {
  // The root outlives each test, so a look left on it would carry over into the next one.
  root.style.colorScheme = '';
});

/** The colours of a drawn element under a look, without drawing it again. */
function colours(element: Element, look: 'light' | 'dark') {
  root.style.colorScheme = look;
  // A colour in transition would be read at a value between the two looks, so running animations
  // are brought to their end first. `finish` throws on an endless animation, so the samples must
  // not contain one.
  for (const moving of document.getAnimations()) moving.finish();
  const { color, backgroundColor, backgroundImage } = getComputedStyle(element);
  return { color, background: backgroundColor, image: backgroundImage };
}

async function draw(branding: Branding) {
  const screen = await render(
    <ThemeProvider theme={themeOf(branding, false)}>
      <CssBaseline />
      <Button variant="contained">Enregistrer</Button>
      <Button variant="contained" sx={{ backgroundColor: '#B42318', color: '#FFFFFF' }}>
        Supprimer
      </Button>
      <span style={{ color: PRIMARY }}>Lien</span>
      <span style={{ color: alpha(PRIMARY, 0.4), backgroundColor: blend(PRIMARY, 0.1) }}>Teinte</span>
      <StatusPill text="À jour" kind="confirme" />
    </ThemeProvider>,
  );
  return (text: string) => screen.getByText(text).element();
}

describe('one drawing serves day and night', () => {
  test('an establishment’s accent by day, its readable variant by night', async () => {
    const find = await draw({ ...defaultBranding, accent: '#1e7a46' });
    expect(colours(find('Lien'), 'light').color).toBe('rgb(30, 122, 70)');
    // The accent is one of the `VIVID` day colours, so its night value is the chosen #34D399, not
    // a computed one.
    expect(colours(find('Lien'), 'dark').color).toBe('rgb(52, 211, 153)');
    expect(colours(find('Enregistrer'), 'dark')).toEqual({
      color: 'rgb(255, 255, 255)',
      background: 'rgb(30, 122, 70)',
      image: 'none',
    });
    // The pill's text equals the accent only because `confirmeFg` holds the same green; its
    // colours do not follow the establishment.
    expect(colours(find('À jour'), 'light')).toMatchObject({
      color: 'rgb(30, 122, 70)',
      background: 'rgb(231, 245, 236)',
    });
    expect(colours(find('À jour'), 'dark')).toMatchObject({
      color: 'rgb(52, 211, 153)',
      background: 'rgb(24, 52, 61)',
    });
  });

  test('a tint of the establishment’s colour, which no theme knows when a page is written', async () => {
    const find = await draw({ ...defaultBranding, accent: '#1e7a46' });
    // The browser computes the tint from the channel variables: red is 255 + (30 - 255) × 0.1 =
    // 232.5, drawn as 233. By night it starts from the dark surface: 20 + (52 - 20) × 0.1 = 23.2,
    // drawn as 23.
    expect(colours(find('Teinte'), 'light')).toMatchObject({
      color: 'rgba(30, 122, 70, 0.4)',
      background: 'rgb(233, 242, 237)',
    });
    expect(colours(find('Teinte'), 'dark')).toMatchObject({
      color: 'rgba(52, 211, 153, 0.4)',
      background: 'rgb(23, 45, 57)',
    });
  });

  test('without an accent filled buttons have a gradient by night, but not those with colours of their own', async () => {
    const find = await draw(defaultBranding);
    expect(colours(find('Enregistrer'), 'light').background).toBe('rgb(37, 99, 235)');
    const { color, image } = colours(find('Enregistrer'), 'dark');
    expect(color).toBe('rgb(11, 16, 32)');
    expect(image).toContain('rgb(125, 140, 255)');
    // A background image paints over the background colour, so the red would be hidden if the
    // gradient reached this button too.
    expect(colours(find('Supprimer'), 'dark')).toEqual({
      color: 'rgb(255, 255, 255)',
      background: 'rgb(180, 35, 24)',
      image: 'none',
    });
  });
});

test('a name without a space stays within its place', async () => {
  const { getByRole } = await render(
    <ThemeProvider theme={themeOf(defaultBranding, false)}>
      <CssBaseline />
      <h2 style={{ width: 100 }}>cours_de_mathematiques_chapitre_3_corrige</h2>
    </ThemeProvider>,
  );
  // Underscores give the browser no place to break the line. `scrollWidth` would exceed 100 if the
  // name ran over the edge, even where the overflow is not visible.
  expect(getByRole('heading').element().scrollWidth).toBe(100);
});
