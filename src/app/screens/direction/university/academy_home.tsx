import Construction from '@mui/icons-material/ConstructionOutlined';
import type { ReactNode } from 'react';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { Kpi } from '../../../kit/figures/key_figures';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import type { AcademyHomeData } from '../home/home_data';

interface AcademyHomeProps {
  app: AppState;
  direction: DirectionSpace;
  data: AcademyHomeData;
  /** The school's day. */
  today: string;
  /** The bar for phrases and the first steps. */
  top: ReactNode;
  onFigure: (figure: Kpi) => void;
}

export function AcademyHome({ top }: AcademyHomeProps) {
  return (
    <>
      {top}
      <EmptyState icon={Construction} title="Accueil" text="Cette page n’est pas encore disponible." />
    </>
  );
}
