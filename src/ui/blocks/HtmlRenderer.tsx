import { StyleSheet, Text, View, type TextStyle, type ViewProps } from 'react-native';
import { Touchable } from '../button/Touchable';
import { Border } from '../layout/Border';
import { textStyles } from '../text/textStyles';
import { HtmlPicture } from './html/HtmlPicture';
import { blockStyles, textStyleOf } from './html/htmlStyles';
import { linkProps } from './html/linkProps';
import { isInline, parseHtml, type HtmlElement, type HtmlNode } from './html/parseHtml';

/** Draws a text that holds HTML, in the kit's own styles. Nothing of the HTML itself gets into a browser's page. */
export const HtmlRenderer = ({ payload, style, ...props }: ViewProps & { payload?: string | null }) => (
  <View {...props} style={[styles.page, style]}>
    <Blocks nodes={parseHtml(payload ?? '')} textStyle={textStyles.p} />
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
      <Text key={index} allowFontScaling={false} style={textStyle}>
        <Line nodes={block} />
      </Text>
    ) : (
      <Block key={index} element={block} textStyle={textStyle} isFirst={index === 0} />
    ),
  );
}

const Line = ({ nodes }: { nodes: HtmlNode[] }) =>
  nodes.map((node, index) =>
    typeof node === 'string' ? (
      node
    ) : (
      <Text key={index} {...linkProps(node)} allowFontScaling={false} style={textStyleOf(node)}>
        <Line nodes={node.children} />
      </Text>
    ),
  );

function Block({ element, textStyle, isFirst }: { element: HtmlElement; textStyle: TextStyle; isFirst: boolean }) {
  const { tag, attributes, children } = element;
  const ownTextStyle = { ...textStyle, ...textStyleOf(element) };
  const style = [blockStyles[tag], isFirst && styles.first];

  if (tag === 'hr') return <Border style={style} />;
  if (tag === 'img') return <HtmlPicture src={attributes.src} alt={attributes.alt} style={style} />;
  if (tag === 'ul' || tag === 'ol') return <List element={element} textStyle={ownTextStyle} style={style} />;
  const link = linkProps(element);
  const Box = link ? Touchable : View;
  return (
    <Box {...link} style={style}>
      <Blocks nodes={children} textStyle={ownTextStyle} />
    </Box>
  );
}

function List({
  element,
  textStyle,
  style,
}: { element: HtmlElement; textStyle: TextStyle } & Pick<ViewProps, 'style'>) {
  const items = element.children.filter((node) => typeof node !== 'string');
  return (
    <View role="list" style={style}>
      {items.map((item, index) => {
        const itemTextStyle = { ...textStyle, ...textStyleOf(item) };
        return (
          <View key={index} role="listitem" style={styles.item}>
            <Text allowFontScaling={false} style={[itemTextStyle, styles.marker]}>
              {element.tag === 'ol' ? `${index + 1}.` : '•'}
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
  first: { marginTop: 0 },
  item: { flexDirection: 'row' },
  itemContent: { flex: 1 },
  marker: { minWidth: 24 },
});
