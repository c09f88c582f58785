import type {ComponentProps, ReactNode} from 'react';
import {colors} from 'vantel';
import {Path, Svg} from 'vantel/inner';

// Stand ready: no page draws them yet.

type DrawingProps = Partial<Omit<ComponentProps<typeof Svg>, 'children'>>;
type TileProps = DrawingProps & {ground: string; children: ReactNode};

const Tile = ({ground, children, ...props}: TileProps) => (
  <Svg width={48} height={48} viewBox="0 0 48 48" {...props}>
    <Path
      d="M0 16A16 16 0 0 1 16 0h16a16 16 0 0 1 16 16v16a16 16 0 0 1-16 16H16A16 16 0 0 1 0 32Z"
      fill={ground}
    />
    {children}
  </Svg>
);

const line = {fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round'} as const;

export const CreateVisitTool = (props: DrawingProps) => (
  <Tile ground="#3693FF" {...props}>
    <Path d="M17 12h15a3 3 0 0 1 3 3v18a3 3 0 0 1-3 3H17a3 3 0 0 1-3-3V15a3 3 0 0 1 3-3Z" fill="white" />
    <Path {...line} d="M14 24h13M22.5 19l5 5-5 5" stroke="#3693FF" strokeWidth={2.5} />
  </Tile>
);

export const SignInTool = (props: DrawingProps) => (
  <Tile ground="#FFAC31" {...props}>
    <Path
      d="M24 10a12 12 0 0 1 12 12c0 7-7 12.5-12 16.5C19 34.5 12 29 12 22a12 12 0 0 1 12-12Z"
      fill="white"
    />
    <Path d="M24 15a7 7 0 1 1 0 14 7 7 0 0 1 0-14Z" fill="#FFAC31" />
    <Path {...line} d="M24 18.5V22l2.5 1.5" stroke="white" strokeWidth={1.8} />
  </Tile>
);

export const CreateOpprtunityTool = (props: DrawingProps) => (
  <Tile ground="#FFAD31" {...props}>
    <Path d="M12 13a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v24H12ZM27 21h7a2 2 0 0 1 2 2v14h-9Z" fill="white" />
    <Path {...line} d="M16.5 17.5h4M16.5 23.5h4" stroke="#FFAD31" strokeWidth={2.5} />
  </Tile>
);

export const MaterialTool = (props: DrawingProps) => (
  <Tile ground="#3693FF" {...props}>
    <Path d="M14 11h20a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H14a2 2 0 0 1-2-2V13a2 2 0 0 1 2-2Z" fill="white" />
    <Path {...line} d="M17 18h14M17 24h8" stroke="#3693FF" strokeWidth={2.5} />
    <Path {...line} d="M24 31v6M18 37h12" stroke="white" strokeWidth={2.5} />
  </Tile>
);

export const EditSquareIcon = (props: DrawingProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props}>
    <Path
      {...line}
      d="M13 4H6a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-7M11 13l.5-2.5 8-8 2 2-8 8Z"
      stroke={colors.grey_11}
      strokeWidth={1.5}
    />
  </Svg>
);
