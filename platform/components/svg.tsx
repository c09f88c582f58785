import type {CSSProperties, ReactNode} from 'react';

/** The browser's own vector drawing. */
export type SvgProps = {
  width: number;
  height: number;
  viewBox: string;
  /** The icon's name in the log of presses. */
  name?: string;
  /** "none" stretches the drawing to its size. */
  preserveAspectRatio?: 'none';
  style?: CSSProperties;
  children: ReactNode;
};

export function Svg({children, name, ...props}: SvgProps) {
  return (
    <svg xmlns="http://www.w3.org/2000/svg" aria-hidden data-icon={name} {...props}>
      {children}
    </svg>
  );
}

export type PathProps = {
  d: string;
  fill?: string;
  /** With "evenodd" overlapping parts of the path are holes. */
  fillRule?: 'evenodd';
  stroke?: string;
  strokeWidth?: number;
  strokeLinecap?: 'round';
  strokeLinejoin?: 'round';
  strokeDasharray?: string;
};

export const Path = (props: PathProps) => <path {...props} />;

export type CircleProps = {
  cx: number;
  cy: number;
  r: number;
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  strokeLinecap?: 'round' | 'square';
  strokeDasharray?: string;
  style?: CSSProperties;
};

export const Circle = (props: CircleProps) => <circle {...props} />;

export type LinearGradientProps = {
  /** A path uses the gradient by `url(#id)`. */
  id: string;
  /** From left to right; by default from top to bottom. */
  isAcross?: boolean;
  /** From one end to the other. */
  colors: readonly (readonly [color: string, opacity?: number])[];
};

export const LinearGradient = ({id, isAcross = false, colors}: LinearGradientProps) => (
  <linearGradient id={id} x1="0" y1="0" x2={isAcross ? 1 : 0} y2={isAcross ? 0 : 1}>
    {colors.map(([color, opacity], at) => (
      <stop key={color + opacity} offset={at / (colors.length - 1)} stopColor={color} stopOpacity={opacity} />
    ))}
  </linearGradient>
);
