/*
 * Lets a person choose the application's look, have it dark at night only, and, when signed in,
 * set this device's notifications. The screen keeps no state of its own: it reads `appearance`
 * from the observed app and assigns the choice straight back to it. There is hence no button to
 * confirm, and the cards, the switch and its subtitle are drawn from the same object.
 */
import ArrowBack from '@mui/icons-material/ArrowBack';
import CheckCircle from '@mui/icons-material/CheckCircle';
import DarkModeOutlined from '@mui/icons-material/DarkModeOutlined';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { SwitchRow } from '../../kit/fields/switch_row';
import { PageIntro } from '../../kit/headings';
import { CenteredList } from '../../kit/layout';
import { usePage } from '../../navigation/navigator';
import type { AppState } from '../../state/app_state';
import { type Apparence, apparences } from '../../theme/day_night';
import { blend, inkc, PK, PRIMARY } from '../../theme/palette';
import { useObservable } from '../../use_observable';
import { Preview } from './apparence_preview';
import { PushDeviceRow } from './push_device_row';
import { Sec, SetCard, SetIcon } from './set_card';

/**
 * Keyed by `Apparence`, so that a new look doesn't compile until it has its words here.
 */
const LOOKS: Record<Apparence, { title: string; subtitle: string }> = {
  clair: { title: 'Clair', subtitle: 'Fond blanc, idéal en plein jour' },
  sombre: { title: 'Sombre', subtitle: 'Repose les yeux le soir, économise la batterie' },
  auto: { title: 'Automatique', subtitle: 'Suit le réglage du téléphone' },
};

/** The look of the whole application, which follows at once. */
export function ApparenceScreen({ app }: { app: AppState }) {
  const { appearance, notifications, signedIn } = useObservable(app);
  const page = usePage();
  // The night switch stays usable with the dark look, and its subtitle then says that it adds
  // nothing: « De 19 h à 6 h 30 (déjà sombre en permanence) ». The notifications row needs an
  // account, hence the check of `signedIn` before it.
  return (
    <Page>
      <CenteredList maxWidth={640}>
        <Tooltip title="Retour">
          <IconButton edge="start" onClick={() => void page.back()} sx={{ color: PK.iconInk }}>
            <ArrowBack />
          </IconButton>
        </Tooltip>
        <PageIntro
          alone
          title="Apparence"
          text="Choisissez comment l’application s’affiche sur ce téléphone."
        />
        <Options role="radiogroup" aria-label="Apparence">
          {apparences.map((look) => (
            <Option
              key={look}
              look={look}
              selected={look === appearance.look}
              onChosen={() => {
                appearance.look = look;
              }}
            />
          ))}
        </Options>
        <Sec>CONFORT</Sec>
        <SetCard>
          <SwitchRow
            start={<SetIcon icon={DarkModeOutlined} />}
            title="Sombre la nuit seulement"
            subtitle={`De 19 h à 6 h 30${appearance.look === 'sombre' ? ' (déjà sombre en permanence)' : ' ; le jour, le choix ci-dessus'}`}
            data-testid="apparence-nuit"
            switchTestId="apparence-nuit-switch"
            on={appearance.darkAtNight}
            onChange={(dark) => {
              appearance.darkAtNight = dark;
            }}
          />
          {signedIn && notifications.push.visible && <PushDeviceRow app={app} />}
        </SetCard>
      </CenteredList>
    </Page>
  );
}

interface OptionProps {
  look: Apparence;
  selected: boolean;
  onChosen: () => void;
}

/**
 * A radio button drawn as a card. It holds no selection: the parent compares each look with the
 * one in force.
 */
function Option({ look, selected, onChosen }: OptionProps) {
  const { title, subtitle } = LOOKS[look];
  // The label encloses its input, so a touch anywhere on the card chooses it. `data-selected` must
  // be absent, not false, when the card isn't chosen: the style matches the mere presence of the
  // attribute. The `aria-label` keeps the spoken name to the title, without the subtitle and «
  // Choisi ».
  return (
    <Choice data-testid={`apparence-${look}`} data-selected={selected || undefined}>
      <Preview look={look} />
      <Words>
        <strong>{title}</strong>
        {subtitle}
        {selected && (
          <em>
            <CheckCircle /> Choisi
          </em>
        )}
      </Words>
      <input type="radio" name="apparence" aria-label={title} checked={selected} onChange={onChosen} />
    </Choice>
  );
}

const Page = styled('main')({ minHeight: '100%', backgroundColor: PK.bg });

const Options = styled('div')({ display: 'grid', gap: 10, marginBottom: 16 });

/**
 * Without `minWidth: 0` a flex item won't get narrower than its longest word, and could push the
 * radio button out of the card.
 */
const Words = styled('span')({ flex: 1, minWidth: 0 });

/**
 * The input gives up its own outline, so the card draws the focus ring through
 * `:has(:focus-visible)`; removing that rule would leave keyboard users without a mark. The input
 * is 22 px wide with its border included: a border of 2 px leaves a hollow of 18 px, one of 7 px
 * leaves a dot of 8 px.
 */
const Choice = styled('label')({
  display: 'flex',
  alignItems: 'center',
  gap: 14,
  padding: 12,
  border: `1.5px solid ${PK.border}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: PK.text3,
  fontSize: 13,
  lineHeight: 1.4,
  cursor: 'pointer',
  '& strong': { display: 'block', color: PK.ink, fontSize: 16, fontWeight: 700 },
  '& em': {
    display: 'flex',
    alignItems: 'center',
    gap: 5,
    marginTop: 4,
    color: inkc(PRIMARY),
    fontStyle: 'normal',
    fontWeight: 700,
    '& svg': { fontSize: 16 },
  },
  '&[data-selected]': { borderColor: PRIMARY, backgroundColor: blend(PRIMARY, 0.08) },
  '&:has(:focus-visible)': { outline: `2px solid ${PRIMARY}`, outlineOffset: 2 },
  // A thin ring, thick once it is chosen.
  '& > input': {
    appearance: 'none',
    boxSizing: 'border-box',
    flex: 'none',
    width: 22,
    height: 22,
    margin: 0,
    border: `2px solid ${PK.borderStrong}`,
    borderRadius: '50%',
    outline: 'none',
    cursor: 'pointer',
  },
  '& > input:checked': { border: `7px solid ${PRIMARY}` },
});
