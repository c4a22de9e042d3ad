import type { CheckAlert, EstablishmentCheck } from '../../../core/server/endpoints/direction_home';
import { objects } from '../../../core/server/readers';
import { counted } from '../../format/amounts';
import { ds } from '../../format/texts';

/** What a check found, as one thing that waits for whoever heads the establishment; nothing where all is in order. */
export function checkTodo(check: EstablishmentCheck | null) {
  const alerts = objects<CheckAlert>(check?.alerts);
  if (alerts.length === 0) return [];
  const first = alerts.slice(0, 2).map(({ title }) => ds(title));
  return [
    {
      key: 'CONTROLE',
      icon: 'shield-check',
      title: `${counted(alerts.length, 'point')} à corriger`,
      text: first.join(' · ') + (alerts.length > 2 ? '…' : ''),
      action: 'Corriger',
      target: 'controle' as const,
    },
  ];
}
