import { useConfirmLeave } from '../solo/confirm_leave';

/** Asks before a duel that goes on is left; true only for who wants to. */
export function useLeaveDuel(): () => Promise<boolean> {
  const confirmLeave = useConfirmLeave();
  return () =>
    confirmLeave({
      title: 'Quitter le duel ?',
      message:
        'Le duel continue : le délai de chaque question est mesuré par le serveur. Vous pourrez revenir depuis la liste des duels.',
      stay: 'Rester',
    });
}
