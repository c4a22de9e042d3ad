/*
 * Lays out the whole CV editor as a fixed series of folding blocks that share one CvWriting. That
 * object stays the same while its draft changes, so `memo` skips this list when the page around it
 * is drawn again, and an edit doesn't reach the blocks through their props. Each block has to
 * listen to the CvWriting for its own part. The sections made of entries share one component and
 * the two lists of short names another, told apart by `section`, which is also the member of the
 * content they write.
 */
import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import Checklist from '@mui/icons-material/Checklist';
import ContactMail from '@mui/icons-material/ContactMailOutlined';
import Groups from '@mui/icons-material/GroupsOutlined';
import Interests from '@mui/icons-material/InterestsOutlined';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import Palette from '@mui/icons-material/PaletteOutlined';
import PhotoCamera from '@mui/icons-material/PhotoCameraOutlined';
import Reorder from '@mui/icons-material/Reorder';
import School from '@mui/icons-material/SchoolOutlined';
import Translate from '@mui/icons-material/Translate';
import Verified from '@mui/icons-material/VerifiedOutlined';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import WorkspacePremium from '@mui/icons-material/WorkspacePremiumOutlined';
import { memo } from 'react';
import type { AppState } from '../../../../state/app_state';
import { Contact } from '../blocks/contact';
import { Introduction } from '../blocks/introduction';
import { Languages } from '../blocks/languages';
import { Looks } from '../blocks/looks';
import { Names } from '../blocks/names';
import { Photo } from '../blocks/photo';
import { SectionOrder } from '../blocks/section_order';
import { VerifiedFacts } from '../blocks/verified_facts';
import { verifiedFill } from '../cv_pieces';
import type { CvWriting } from '../draft/cv_writing';
import { Entries } from '../entries/entries';
import { CvBlock } from './cv_block';

/** All that a CV is made of. Each block follows its own part: a letter typed in one draws no other again. */
export const CvBlocks = memo(function CvBlocks({ app, cv }: { app: AppState; cv: CvWriting }) {
  // The order here is that of the editor and is fixed; it doesn't follow the order of sections
  // chosen in the last block. Four blocks start open: looks, verified facts, introduction and
  // experiences. The others mount their content when first unfolded, so a component in them can't
  // be relied on to run before that. The inline fill of the verified block wins over the surface
  // colour that CvBlock sets in its styles. A new section of entries needs its own block here as
  // well as its fields in cv_sections.ts.
  return (
    <>
      <CvBlock title="Modèle et couleur" icon={Palette} open>
        <Looks cv={cv} />
      </CvBlock>
      <CvBlock
        title="Fourni par l’université (vérifié)"
        icon={Verified}
        open
        style={{ backgroundColor: verifiedFill }}
        data-testid="cv-verifie"
      >
        <VerifiedFacts cv={cv} />
      </CvBlock>
      <CvBlock title="Titre et accroche" icon={AutoAwesome} open>
        <Introduction cv={cv} />
      </CvBlock>
      <CvBlock title="Coordonnées" icon={ContactMail}>
        <Contact cv={cv} />
      </CvBlock>
      <CvBlock title="Photo (facultative)" icon={PhotoCamera}>
        <Photo app={app} cv={cv} />
      </CvBlock>
      <CvBlock title="Formation" icon={School}>
        <Entries cv={cv} section="education" />
      </CvBlock>
      <CvBlock title="Expériences et stages" icon={WorkOutline} open>
        <Entries cv={cv} section="experiences" />
      </CvBlock>
      <CvBlock title="Projets" icon={Lightbulb}>
        <Entries cv={cv} section="projects" />
      </CvBlock>
      <CvBlock title="Compétences" icon={Checklist}>
        <Names cv={cv} section="skills" label="Nouvelle compétence" hint="Exemple : Excel" />
      </CvBlock>
      <CvBlock title="Langues" icon={Translate}>
        <Languages cv={cv} />
      </CvBlock>
      <CvBlock title="Engagements et vie associative" icon={Groups}>
        <Entries cv={cv} section="commitments" />
      </CvBlock>
      <CvBlock title="Certifications" icon={WorkspacePremium}>
        <Entries cv={cv} section="certifications" />
      </CvBlock>
      <CvBlock title="Centres d’intérêt" icon={Interests}>
        <Names cv={cv} section="interests" label="Nouveau centre d’intérêt" hint="Exemple : photographie" />
      </CvBlock>
      <CvBlock title="Ordre des rubriques" icon={Reorder}>
        <SectionOrder cv={cv} />
      </CvBlock>
    </>
  );
});
