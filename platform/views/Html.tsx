import {
  isDomElement,
  RenderHTML,
  type MixedStyleDeclaration,
  type MixedStyleRecord,
} from '@native-html/render';
import type { ComponentProps } from 'react';

interface HtmlProps {
  html: string;
  /** Pictures get no wider. */
  width: number;
  /** The font families that the text may choose. */
  fonts: string[];
  textStyle: MixedStyleDeclaration;
  tagsStyles: MixedStyleRecord;
  onPressLink: (address: string) => void;
}

type NodeFilter = NonNullable<ComponentProps<typeof RenderHTML>['ignoreDomNode']>;

/** A picture from anywhere but the web could be one of the phone's own files. */
const isForeignPicture: NodeFilter = (node) =>
  isDomElement(node) && node.name === 'img' && !/^https?:\/\//i.test(node.attribs['src'] ?? '');

const list = { markerBoxStyle: { paddingRight: 8 } };

/**
 * Draws HTML with native views and texts. No markup reaches the page, so nothing in it can run. The renderer is big:
 * load this module with the first text, not with a screen.
 */
export const Html = ({ html, width, fonts, textStyle, tagsStyles, onPressLink }: HtmlProps) => (
  <RenderHTML
    source={{ html }}
    contentWidth={width}
    systemFonts={fonts}
    baseStyle={textStyle}
    tagsStyles={tagsStyles}
    ignoreDomNode={isForeignPicture}
    renderersProps={{
      a: { onPress: (_event, address) => onPressLink(address) },
      ul: list,
      ol: list,
    }}
  />
);
