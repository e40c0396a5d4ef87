import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Suspense, use, useEffect, type ReactElement } from 'react';
import { Text } from 'react-native';
import { AppActions } from '#/core/app/appSlice';
import { goBack, navigateByName, navigationRef } from '#/core/navigation/navigationService';
import { simulateBackButton } from '#/platform/backButton/index.web';
import { makeStore } from '#test/makeStore';
import { layOut, stageSheet, untilAtRest } from '#test/sheetStage';
import { Modal } from '../modal/Modal';
import { Heading } from '../text/Text';
import { BottomModal } from './BottomModal';
import { BottomPopup } from './BottomPopup';
import { DynamicBottomModal } from './DynamicBottomModal';

jest.mock('#/platform/exitApp', () => ({ exitApp: jest.fn() }));
const { exitApp } = jest.requireMock<{ exitApp: jest.Mock }>('#/platform/exitApp');

async function show(sheet: ReactElement) {
  const store = makeStore();
  return { store, update: await stageSheet(sheet, store) };
}

describe('a closing is reported once', () => {
  const onClose = jest.fn();
  const sheet = (isVisible: boolean) => (
    <DynamicBottomModal isVisible={isVisible} closesByBar onClose={onClose}>
      <Text>Content</Text>
    </DynamicBottomModal>
  );
  type Shown = Awaited<ReturnType<typeof show>>;

  test.each<[string, (shown: Shown) => void]>([
    ['hidden by its owner', ({ update }) => update(sheet(false))],
    ['a tap beside the sheet', () => fireEvent.press(screen.UNSAFE_getByProps({ tabIndex: -1, 'aria-hidden': true }))],
    ['a press on the sheet’s bar', () => fireEvent.press(screen.getByLabelText('Close'))],
    ['back button', () => act(() => expect(simulateBackButton()).toBe(true))],
    [
      'all sheets told to close',
      ({ store }) => act(() => void store.dispatch(AppActions.disposeBottomSheetRefs(true))),
    ],
  ])('%s', async (_way, close) => {
    onClose.mockClear();
    const shown = await show(sheet(true));
    expect(screen.getByText('Content')).toBeTruthy();
    close(shown);
    await untilAtRest();
    expect(screen.queryByText('Content')).toBeNull();
    shown.update(sheet(false)); // the owner's answer
    await untilAtRest();
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(shown.store.getState().app.shouldDisposeBottomSheetRefs).toBe(false);
  });
});

test('a sheet has the name of its first heading, also when that changes', async () => {
  const sheet = (title: string) => (
    <DynamicBottomModal isVisible>
      <Heading>{title}</Heading>
      <Heading>More</Heading>
    </DynamicBottomModal>
  );
  const { update } = await show(sheet('Step 1'));
  expect(screen.getByLabelText('Step 1').props.role).toBe('dialog');
  update(sheet('Step 2'));
  await untilAtRest();
  expect(screen.getByLabelText('Step 2').props.role).toBe('dialog');
});

test.each([
  ['missed', 2],
  ['heard', 1],
])('a sheet that has %s how much room there is is built %i times', async (fate, times) => {
  const build = jest.fn();
  function Content() {
    useEffect(build, []);
    return null;
  }
  const { update } = await show(<DynamicBottomModal />);
  update(
    <DynamicBottomModal isVisible>
      <Content />
    </DynamicBottomModal>,
  );
  const views = screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string');
  act(() => {
    for (const { props } of views) {
      const isRoom = props.pointerEvents === 'box-none';
      if (!isRoom || fate === 'heard') props.onLayout?.({ nativeEvent: { layout: { height: 100 } } });
      props.onContentSizeChange?.(390, 50);
    }
  });
  await act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
  expect(build).toHaveBeenCalledTimes(times);
});

test('for who wants less motion a sheet is gone at once, which is reported once', async () => {
  jest.spyOn(globalThis, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  const onClose = jest.fn();
  const sheet = (isVisible: boolean) => (
    <DynamicBottomModal isVisible={isVisible} onClose={onClose}>
      <Text>Content</Text>
    </DynamicBottomModal>
  );
  const { update } = await show(sheet(true));
  update(sheet(false));
  await act(() => new Promise((resolve) => setTimeout(resolve, 0)));
  expect(screen.queryByText('Content')).toBeNull();
  await untilAtRest();
  expect(onClose).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});

test('a popup that its close button hides tells of that press alone, and of the next closing again', async () => {
  const onClosePress = jest.fn();
  const popup = (isVisible: boolean) => (
    <BottomPopup isVisible={isVisible} title="Leave?" buttonCloseText="No" onClosePress={onClosePress} />
  );
  const { update } = await show(popup(true));
  fireEvent.press(screen.getByText('No'));
  update(popup(false));
  await untilAtRest();
  expect(onClosePress).toHaveBeenCalledTimes(1);
  update(popup(true));
  await layOut();
  update(popup(false));
  await untilAtRest();
  expect(onClosePress).toHaveBeenCalledTimes(2);
});

describe('when another screen comes to the front', () => {
  const { Navigator, Screen } = createStackNavigator();
  const content = <Text>Content</Text>;
  const onClose = jest.fn();

  test.each<[string, ReactElement, number]>([
    [
      'a sheet closes',
      <DynamicBottomModal key="" isVisible onClose={onClose}>
        {content}
      </DynamicBottomModal>,
      1,
    ],
    [
      "a sheet that the user can't close waits",
      <DynamicBottomModal key="" isVisible closesOnBackButton={false} onClose={onClose}>
        {content}
      </DynamicBottomModal>,
      0,
    ],
    [
      'a modal waits',
      <Modal key="" isVisible onBackButtonPress={onClose}>
        {content}
      </Modal>,
      0,
    ],
  ])('%s, and what belongs to no screen stays', async (_what, sheet, closings) => {
    onClose.mockClear();
    await show(
      <NavigationContainer ref={navigationRef}>
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="Owner">{() => sheet}</Screen>
          <Screen name="Linked">{() => null}</Screen>
        </Navigator>
        <BottomPopup isVisible title="Of the app" />
      </NavigationContainer>,
    );
    const shown = (words: string) => screen.queryByText(words, { includeHiddenElements: true });
    act(() => navigateByName('Linked'));
    await untilAtRest();
    expect(shown('Content')).toBeNull();
    expect(shown('Of the app')).toBeTruthy();
    expect(onClose).toHaveBeenCalledTimes(closings);

    act(goBack);
    expect(shown('Content')).toBeTruthy(); // for its owner still wants it
  });

  test('a tab that a phone freezes takes its sheet along', async () => {
    const never = new Promise<never>(() => {});
    const Frozen = () => use(never);
    const tab = (isFrozen: boolean) => (
      <Suspense>
        {isFrozen && <Frozen />}
        <DynamicBottomModal isVisible>{content}</DynamicBottomModal>
      </Suspense>
    );
    const { update } = await show(tab(false));
    await act(async () => update(tab(true)));
    expect(screen.queryByText('Content')).toBeNull();
  });
});

describe('BottomModal', () => {
  test('while hidden, a second back press in quick succession leaves the app', async () => {
    const { update } = await show(<BottomModal />);
    const now = jest.spyOn(Date, 'now').mockReturnValue(10_000);
    simulateBackButton();
    now.mockReturnValue(12_000);
    simulateBackButton();
    expect(exitApp).not.toHaveBeenCalled();
    update(<BottomModal isVisible />);
    update(<BottomModal />);
    simulateBackButton(); // the change of visibility has cleared the count
    expect(exitApp).not.toHaveBeenCalled();
    simulateBackButton();
    expect(exitApp).toHaveBeenCalledTimes(1);
    now.mockRestore();
  });

  test('offers the cart only for a product that the user is old enough for', async () => {
    const modal = (ageLimit: number | null) => (
      <BottomModal
        isVisible
        showCloseButtonHeader
        onShoppingCartVisible
        shoppingCartIcon="shop-list-add"
        scanData={{ gpcCategory: { age_restriction: ageLimit } }}
      />
    );
    const { update } = await show(modal(null));
    expect(screen.getAllByRole('button')).toHaveLength(2);
    update(modal(18));
    expect(screen.getAllByRole('button')).toHaveLength(1);
  });
});
