/*
 * Builds the list of ways to connect from the state of `flow` and draws each as a card under
 * whatever the caller passes as children. A tap either starts the scan or moves `flow` to another
 * stage; nothing is kept here. While `flow` is busy, the cards are all disabled together.
 */
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import KeyboardOutlined from '@mui/icons-material/KeyboardOutlined';
import QrCode2 from '@mui/icons-material/QrCode2';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { type Choice, ChoiceCard } from './choice_card';
import { connectTexts } from './connect_texts';
import type { FirstRun } from './first_run';

interface ChoicesProps {
  flow: FirstRun;
  academy: boolean;
  large: boolean;
  /** Stands over the choices. */
  children: ReactNode;
}

/** The ways to connect. An establishment's own device always has something to show. */
export function Choices({ flow, academy, large, children }: ChoicesProps) {
  const texts = connectTexts(academy, flow.deviceMode);
  // The order is the order on screen. Titles also serve as React keys below, so no two may be the
  // same.
  const choices: Choice[] = [
    {
      'data-testid': 'connect-qr',
      kind: 'hi',
      icon: QrCode2,
      title: 'Scanner le QR code',
      subtitle: texts.qrCode,
      badge: 'Recommandé',
      action: 'Ouvrir l’appareil photo',
      onTap: () => void flow.scan(),
    },
    {
      'data-testid': 'connect-code',
      kind: 'normal',
      icon: KeyboardOutlined,
      title: 'Saisir le code de l’établissement',
      subtitle: texts.code,
      action: 'Saisir le code',
      onTap: () => flow.go('code'),
    },
  ];
  // In device mode the list ends at two cards; otherwise this third one follows.
  if (!flow.deviceMode) {
    choices.push({
      'data-testid': 'connect-nocode',
      kind: 'ghost',
      icon: HelpOutline,
      title: 'Je n’ai pas de code',
      subtitle: 'Savoir à qui le demander.',
      action: 'Voir à qui demander',
      onTap: () => flow.go('nocode'),
    });
  }
  return (
    <List data-large={large || undefined}>
      {children}
      {choices.map((choice) => (
        <ChoiceCard key={choice.title} choice={choice} large={large} busy={flow.busy} />
      ))}
    </List>
  );
}

/**
 * The children sit in the same column, so they get the same gap as the cards.
 */
const List = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  '&[data-large]': { gap: 16 },
});
