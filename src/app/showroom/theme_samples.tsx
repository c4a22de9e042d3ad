/*
 * Shows the theme at work on one page: brand marks first, then colours, controls and figures, each
 * of the last three in its own component. Colours come from the palette module or pass through its
 * functions, so a change there shows here at once. The only state is the element under which the
 * sample menu opens; the other samples are fixed. The styled boxes stand at the end as constants,
 * which works because the components read them when they render, after the whole module has run.
 */
import ChatOutlined from '@mui/icons-material/ChatOutlined';
import EmojiEventsOutlined from '@mui/icons-material/EmojiEventsOutlined';
import HomeOutlined from '@mui/icons-material/HomeOutlined';
import Alert from '@mui/material/Alert';
import Badge from '@mui/material/Badge';
import BottomNavigation from '@mui/material/BottomNavigation';
import BottomNavigationAction from '@mui/material/BottomNavigationAction';
import Button from '@mui/material/Button';
import Card from '@mui/material/Card';
import Chip from '@mui/material/Chip';
import LinearProgress from '@mui/material/LinearProgress';
import Menu from '@mui/material/Menu';
import MenuItem from '@mui/material/MenuItem';
import Switch from '@mui/material/Switch';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { defaultBranding } from '../../core/rules/branding';
import { money } from '../format/amounts';
import { KpiGrid } from '../kit/figures/key_figures';
import { LineChart } from '../kit/figures/line_chart';
import { Hero, KpiCard, StatTile } from '../kit/figures/stat_tiles';
import { StatusPill } from '../kit/marks';
import { BrandHeader, EdBrand, SchoolIcon, SchoolSquare } from '../shared/brand';
import { subjectLook } from '../shared/subject_look';
import { linec, mixc, PK, PRIMARY, solidc, tonec } from '../theme/palette';

/** Colours, controls, brand marks, figures and charts. */
export function ThemeSamples() {
  // The brand mark and the school square each stand twice, so that their variants can be compared
  // side by side: with and without `academy`, and with a deep blue and a light yellow as the
  // colour.
  return (
    <>
      <BrandHeader branding={defaultBranding} subtitle="Espace des familles" />
      <Row>
        <EdBrand academy={false} large />
        <EdBrand academy />
        <SchoolSquare letter="B" color="#2563EB" size={40} />
        <SchoolSquare letter="C" color="#F9C74F" size={40} />
        <SchoolIcon size={32} color={tonec('#2350F0')} />
      </Row>
      <Palette />
      <Controls />
      <Figures />
    </>
  );
}

/**
 * Draws one swatch per palette entry, then the role labels, the status pills and the subject
 * icons.
 */
function Palette() {
  // `role` is a function from a label to a colour and has to be taken out, or it would become a
  // swatch of its own. What remains is listed by key, so a colour added to the palette appears
  // here without a change; another function added there would have to be taken out too.
  const { role, ...colours } = PK;
  // `PRIMARY` is exported apart from the palette object and is joined to it for the swatches. Each
  // role label uses its colour twice, plain for the text and mixed at 0.12 for the background. The
  // last pill has no `kind`, to show the look without one.
  return (
    <>
      <Swatches>
        {Object.entries({ ...colours, PRIMARY }).map(([name, colour]) => (
          <div key={name}>
            <Swatch sx={{ backgroundColor: colour }} />
            {name}
          </div>
        ))}
      </Swatches>
      <Row>
        {['Parent', 'Enseignant', 'Vacataire', 'Élève'].map((label) => (
          <Role key={label} sx={{ color: role(label), backgroundColor: mixc(role(label), 0.12) }}>
            {label}
          </Role>
        ))}
        <StatusPill text="À jour" kind="confirme" />
        <StatusPill text="À surveiller" kind="surveiller" />
        <StatusPill text="En retard" kind="alerte" />
        <StatusPill text="Nouveau" kind="aide" />
        <StatusPill text="Brouillon" />
      </Row>
      <Row>
        {['Mathématiques', 'Français', 'Anglais', 'SVT', 'Physique', 'Histoire', 'EPS', 'Latin'].map(
          (name) => {
            // The icon is renamed with a capital because JSX takes a lowercase tag for an HTML
            // element, not for a component.
            const { icon: SubjectIcon, color } = subjectLook(name);
            return <SubjectIcon key={name} titleAccess={name} sx={{ color }} />;
          },
        )}
      </Row>
    </>
  );
}

function Controls() {
  // Both whether the menu is open and where: null means closed, an element means open beside it.
  // With a single value the menu can't be open without an anchor. The click handler stores
  // `currentTarget`, the button itself, even when the click lands on something inside it.
  const [menuAt, setMenuAt] = useState<HTMLElement | null>(null);
  // The second text field keeps its label raised, since a label at rest in an empty field would
  // hide the placeholder. The switches hold their own state and have no visible text, hence the
  // `aria-label` on their inputs. The bottom bar has a constant `value` of 0, so its first entry
  // stays selected whatever is tapped.
  return (
    <Card sx={{ padding: 2, marginBottom: 2 }}>
      <Row>
        <Button variant="contained">Enregistrer</Button>
        <Button variant="contained" sx={{ backgroundColor: solidc('#DC2626'), color: '#FFFFFF' }}>
          Supprimer
        </Button>
        <Button variant="contained" disabled>
          Envoyer
        </Button>
        <Button variant="outlined">Annuler</Button>
        <Button>Plus tard</Button>
        <Button onClick={({ currentTarget }) => setMenuAt(currentTarget)}>Menu</Button>
        <Menu open={menuAt !== null} anchorEl={menuAt} onClose={() => setMenuAt(null)}>
          <MenuItem onClick={() => setMenuAt(null)}>Télécharger</MenuItem>
          <MenuItem onClick={() => setMenuAt(null)}>Imprimer</MenuItem>
        </Menu>
      </Row>
      <Row>
        <TextField label="Nom" />
        <TextField
          label="Téléphone"
          placeholder="01 97 00 00 00"
          slotProps={{ inputLabel: { shrink: true } }}
        />
      </Row>
      <Row>
        <Switch defaultChecked slotProps={{ input: { 'aria-label': 'Notifications' } }} />
        <Switch slotProps={{ input: { 'aria-label': 'Rappels' } }} />
        <Chip label="6e A" color="primary" onClick={() => {}} />
        <Chip label="6e B" onClick={() => {}} />
        <Badge badgeContent={3}>
          <ChatOutlined />
        </Badge>
      </Row>
      <LinearProgress variant="determinate" value={40} aria-label="Progression" />
      <Alert severity="error" sx={{ marginTop: 2 }}>
        Le serveur ne répond pas.
      </Alert>
      <BottomNavigation value={0} showLabels>
        <BottomNavigationAction label="Accueil" icon={<HomeOutlined />} />
        <BottomNavigationAction label="Messages" icon={<ChatOutlined />} />
      </BottomNavigation>
    </Card>
  );
}

function Figures() {
  // The one amount here that goes through the application's formatter; the other figures are
  // already written as text.
  const paid = money(1_250_000);
  // Points and labels of the chart meet by their first number, the horizontal position: 0.5 places
  // 12.25 above "2e trim.", halfway between 0 and 1. A point that moves needs its label moved as
  // well.
  return (
    <>
      <Hero>
        <LineChart
          fill
          showValues
          series={[
            {
              color: PRIMARY,
              points: [
                [0, 11.5],
                [0.5, 12.25],
                [1, 20],
              ],
            },
          ]}
          labels={[
            [0, '1er trim.'],
            [0.5, '2e trim.'],
            [1, '3e trim.'],
          ]}
        />
        <Button>Voir le bulletin</Button>
      </Hero>
      <KpiGrid
        onTap={() => {}}
        items={[
          { key: 'eleves', value: '1 248', label: 'Élèves', detail: '32 classes', alert: false },
          { key: 'absences', value: '17', label: 'Absences à traiter', detail: 'Depuis lundi', alert: true },
          { key: 'frais', value: paid, label: 'Encaissé', detail: 'Ce mois-ci', alert: false },
        ]}
      />
      <Columns>
        <KpiCard
          icon={EmojiEventsOutlined}
          color={tonec('#7C3AED')}
          label="Moyenne générale"
          value="14,25"
          hint="2e trimestre"
        />
        <StatTile
          icon={EmojiEventsOutlined}
          label="Rang"
          value="3e"
          sub="sur 42 élèves"
          iconColor={tonec('#B45309')}
          borderColor={linec('#FBE3BD')}
          onTap={() => {}}
        />
        <StatTile
          vertical
          icon={EmojiEventsOutlined}
          label="Absences"
          value="2 h"
          sub="ce mois-ci"
          iconColor={tonec('#2563EB')}
          borderColor={linec('#DBE6FE')}
        />
      </Columns>
    </>
  );
}

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 12,
  margin: '14px 0',
});

/**
 * With `auto-fit`, columns left empty collapse and the cards share the whole width. At 1000px four
 * columns of 240px would fit, but three cards take about 325px each.
 */
const Columns = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(240px, 1fr))',
  gap: 12,
  margin: '14px 0',
});

/**
 * Here `auto-fill` keeps empty columns, so a few swatches don't stretch across the line. At 368px
 * there are four columns of 86px.
 */
const Swatches = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(84px, 1fr))',
  gap: 8,
  fontSize: 11,
});

/**
 * Numbers in `styled` are pixels, so the radius is 8px; in `sx` the same number would be
 * multiplied by the theme's radius. The fill is left to `sx` at each use, and the border keeps
 * very light colours visible.
 */
const Swatch = styled('div')({ height: 30, border: `1px solid ${PK.borderStrong}`, borderRadius: 8 });

const Role = styled('span')({ padding: '3px 8px', borderRadius: 7, fontSize: 11.5, fontWeight: 700 });
