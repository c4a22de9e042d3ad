import type { SvgIconProps } from '@mui/material/SvgIcon';
import type { ComponentType } from 'react';

/** An icon handed to a component, which draws it in its own size and colour. */
export type Icon = ComponentType<SvgIconProps>;
