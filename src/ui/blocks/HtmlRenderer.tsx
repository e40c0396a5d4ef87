import { StyleSheet, Text, View, type TextStyle, type ViewProps } from 'react-native';
import { withItalics } from '#/platform/fonts';
import { silent } from '#/platform/screenReader';
import { TextPart } from '#/platform/textParts';
import { Touchable } from '../button/Touchable';
import { Border } from '../layout/Border';
import { TextLink } from '../text/TextLink';
import { roomForText, textStyles } from '../text/textStyles';
import { HtmlPicture } from './html/HtmlPicture';
import { backgroundOf, blockStyles, textStyleOf } from './html/htmlStyles';
import { linkProps } from './html/linkProps';
import { isInline, parseHtml, type HtmlElement, type HtmlNode } from './html/parseHtml';

/** Draws a text that holds HTML, in the kit's own styles. Nothing of the HTML itself gets into a browser's page. */
export const HtmlRenderer = ({ payload, style, ...props }: ViewProps & { payload?: string | null }) => (
  <View {...props} style={[styles.page, style]}>
    <Blocks nodes={parseHtml(payload ?? '')} textStyle={styles.text} />
  </View>
);

/** Neighbours that can stand in a line become one text. */
function Blocks({ nodes, textStyle }: { nodes: HtmlNode[]; textStyle: TextStyle }) {
  const blocks: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const line = blocks.at(-1);
    if (typeof node !== 'string' && !isInline(node)) blocks.push(node);
    else if (Array.isArray(line)) line.push(node);
    else blocks.push([node]);
  }
  return blocks.map((block, index) =>
    Array.isArray(block) ? (
      <Text key={index} allowFontScaling={false} style={[withItalics(textStyle), roomForText(textStyle)]}>
        <Line nodes={block} textStyle={textStyle} />
      </Text>
    ) : (
      <Block key={index} element={block} textStyle={textStyle} isFirst={index === 0} />
    ),
  );
}

function Line({ nodes, textStyle }: { nodes: HtmlNode[]; textStyle: TextStyle }) {
  return nodes.map((node, index) => {
    if (typeof node === 'string') return <TextPart key={index}>{node}</TextPart>;
    const style = textStyleOf(node, textStyle);
    const link = linkProps(node);
    const Part = link ? TextLink : Text;
    return (
      <Part
        key={index}
        {...link}
        allowFontScaling={false}
        style={[withItalics(style), roomForText(style, true), backgroundOf(node)]}
      >
        <Line nodes={node.children} textStyle={{ ...textStyle, ...style }} />
      </Part>
    );
  });
}

function Block({ element, textStyle, isFirst }: { element: HtmlElement; textStyle: TextStyle; isFirst: boolean }) {
  const { tag, children } = element;
  const link = linkProps(element);
  const ownTextStyle = { ...textStyle, ...textStyleOf(element, textStyle) };
  const style = [blockStyles[tag], backgroundOf(element), isFirst && styles.first];

  if (tag === 'hr') return <Border style={style} />;
  if (tag === 'img') return <HtmlPicture element={element} style={style} />;
  if (isList(element)) return <List element={element} textStyle={ownTextStyle} style={style} />;
  const Box = link ? Touchable : View;
  return (
    <Box {...link} style={style}>
      <Blocks nodes={children} textStyle={ownTextStyle} />
    </Box>
  );
}

const isList = ({ tag }: HtmlElement) => tag === 'ul' || tag === 'ol';

function List({
  element,
  textStyle,
  style,
}: { element: HtmlElement; textStyle: TextStyle } & Pick<ViewProps, 'style'>) {
  const items = element.children.filter((node) => typeof node !== 'string');
  const entries = items.filter((item) => !isList(item));
  const start = parseInt(element.attributes.start ?? '', 10);
  const first = Number.isNaN(start) ? 1 : start;
  return (
    <View role="list" style={style}>
      {items.map((item, index) => {
        const itemTextStyle = { ...textStyle, ...textStyleOf(item, textStyle) };
        if (isList(item)) return <List key={index} element={item} textStyle={itemTextStyle} style={styles.innerList} />;
        return (
          <View key={index} role="listitem" style={[styles.item, backgroundOf(item)]}>
            <Text
              allowFontScaling={false}
              {...(element.tag !== 'ol' && silent)}
              style={[withItalics(itemTextStyle), styles.marker]}
            >
              {element.tag === 'ol' ? `${first + entries.indexOf(item)}.` : '•'}
            </Text>
            <View style={styles.itemContent}>
              <Blocks nodes={item.children} textStyle={itemTextStyle} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%' },
  /** Else Arabic would stand away from its list's markers. */
  text: { ...textStyles.p, textAlign: 'left' },
  first: { marginTop: 0 },
  item: { flexDirection: 'row' },
  itemContent: { flex: 1 },
  innerList: { marginLeft: 24 },
  marker: { minWidth: 24 },
});
