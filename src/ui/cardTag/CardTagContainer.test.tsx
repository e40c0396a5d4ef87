import { act, screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { TAG_TYPE } from '#/core/constants';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { CardTagContainer } from './CardTagContainer';
import type { TagType } from './cardTagSchema';

const access = { id: 'access', type: 'access' };

test('cash and points follow what the market shows; other tags follow their amount', () => {
  const store = makeStore();
  const tag = (text: string | number, tagType?: TagType, isVisible: unknown = true) => (
    <CardTagContainer tagType={tagType} tagText={text} isVisible={isVisible} />
  );
  renderIn(
    store,
    <>
      {tag('cash', TAG_TYPE.CASH)}
      {tag('points', TAG_TYPE.POINTS)}
      {tag('untyped')}
      {tag(0, TAG_TYPE.XP)}
      {tag('no tickets', TAG_TYPE.TICKETS, 0)}
      {tag('unknown', 'of a later server' as TagType)}
    </>,
  );
  const texts = () => screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts()).toEqual(['untyped', 0]);

  act(() => void store.dispatch(AppInfoActions.setParams({ accessLevels: { SHOW_CASH: access } })));
  expect(texts()).toEqual(['cash', 'untyped', 0]);
  act(() => void store.dispatch(AppInfoActions.setParams({ accessLevels: { SHOW_POINTS: access } })));
  expect(texts()).toEqual(['points', 'untyped', 0]);
});
