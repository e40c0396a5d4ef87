import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { InputCurrencyValue } from '#/features/balance/components/InputCurrencyValue';
import { alert } from '#/platform/alert';
import { backButton } from '#/platform/backButton';
import { HtmlRenderer } from '#/ui/blocks/HtmlRenderer';
import { Button } from '#/ui/button/Button';
import { Link } from '#/ui/button/Link';
import { Touchable } from '#/ui/button/Touchable';
import { VyInputDate } from '#/ui/form/date/VyInputDate';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { InputSelect } from '#/ui/form/InputSelect';
import { InputText } from '#/ui/form/InputText';
import { TextBox } from '#/ui/inputs/TextBox';
import { Modal } from '#/ui/modal/Modal';
import { Popup } from '#/ui/modal/Popup';
import { Illustration } from '#/ui/picture/Illustration';
import { SliderPicker } from '#/ui/selectors/SliderPicker';
import { BottomModal } from '#/ui/sheet/BottomModal';
import { BottomModalWithContainer as Sheet } from '#/ui/sheet/BottomModalWithContainer';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import { P } from '#/ui/text/Text';
import { Tooltip } from '#/ui/tooltip/Tooltip';

const query = new URLSearchParams(location.search);
const countries = Array.from({ length: 250 }, (_, index) => ({ label: `Country ${index + 1}`, value: index + 1 }));

const RouteName = () => <P>{`${useRoute().name}, ${useIsFocused() ? 'in view' : 'hidden'}`}</P>;

/** The owner of one sheet. It notes what it is told, and the back presses that get through to it. */
export function Scene() {
  const dispatch = useDispatch();
  const [isVisible, setIsVisible] = useState(false);
  const [words, setWords] = useState('world');
  const [notes, setNotes] = useState<string[]>([]);
  const note = (text: string) => setNotes((earlier) => [...earlier, text]);
  const hide = (text: string) => () => {
    note(text);
    setIsVisible(false);
  };

  useEffect(
    () =>
      backButton.subscribe(() => {
        setNotes((earlier) => [...earlier, 'back']);
        return true;
      }),
    [],
  );
  useEffect(() => {
    Object.assign(window, { setIsVisible, closeAll: () => dispatch(AppActions.disposeBottomSheetRefs(true)) });
  }, [dispatch]);

  const box = { 'aria-label': 'Words', value: words, onChangeText: setWords };
  const popup = { isVisible, title: 'Sure?', buttonPrimaryText: 'Yes', buttonCloseText: 'No' };
  const scenes: Record<string, ReactNode> = {
    sheet: (
      <Sheet isVisible={isVisible} onClose={query.has('hides') ? hide('closed') : () => note('closed')}>
        <View style={{ height: Number(query.get('above')) }} />
        <TextBox {...box} autoFocus />
      </Sheet>
    ),
    padded: (
      <Sheet isVisible={isVisible} styleContainer={styles.padded}>
        <View testID="content" style={{ width: '100%', height: 100 }} />
      </Sheet>
    ),
    modal: (
      <Modal isVisible={isVisible}>
        <TextInput {...box} />
      </Modal>
    ),
    amount: <InputCurrencyValue label="Amount" input={{ value: words, onChange: setWords }} />,
    form: (
      <Form
        name="kit"
        validate={({ name }) => (name === 'x' ? { name: 'Too short' } : {})}
        onSubmit={(values) => hide(JSON.stringify(values))()}
      >
        {({ submit }) => (
          <Sheet isVisible={isVisible} onClose={() => setIsVisible(false)}>
            <RouteName />
            <Field name="name" label="Name" component={InputText} />
            <Field name="country" label="Country" options={countries} component={InputSelect} />
            <Field name="born" label="Born" component={VyInputDate} />
            <Button onPress={submit}>Send</Button>
          </Sheet>
        )}
      </Form>
    ),
    required: (
      <Form name="kit" validate={() => ({ name: 'Too short' })} onSubmit={() => undefined}>
        <Field name="name" label="Name" component={InputText} />
        <Link onPress={() => (note('pressed'), setIsVisible(true))}>Without a name</Link>
        {isVisible && <Touchable onPress={() => note('again')} style={StyleSheet.absoluteFill} />}
      </Form>
    ),
    bottomPopup: <BottomPopup {...popup} onPrimaryPress={hide('yes')} onClosePress={hide('no')} />,
    popup: <Popup {...popup} onPrimaryPress={hide('yes')} onClosePress={hide('no')} />,
    measured: (
      <BottomModal isVisible={isVisible} renderBottomComponent={() => <Button>Save</Button>}>
        <View testID="content" style={{ width: 100, height: 100, backgroundColor: 'green' }} />
      </BottomModal>
    ),
    controls: (
      <>
        <TextInput {...box} style={{ marginBottom: 40 }} />
        {['upper', 'lower'].map((name) => (
          <Touchable key={name} onPress={() => note(name)} style={{ width: 24, height: 24, marginLeft: 100 }}>
            <P>{name[0]}</P>
          </Touchable>
        ))}
      </>
    ),
    alert: (
      <Touchable onPress={() => (note('asked'), alert('Sure?'))} style={{ height: 800 }}>
        <P>Ask</P>
      </Touchable>
    ),
    slider: <SliderPicker value={1} trackMarks={[1, 2, 3, 4, 5]} onValueChange={([size]) => note(`size ${size}`)} />,
    tooltip: (
      <View style={{ alignSelf: 'center', marginTop: 100 }}>
        <Tooltip isVisible={isVisible} accessibilityLabel="Hint" content={<P>Look</P>}>
          <P testID="anchor">Here</P>
        </Tooltip>
      </View>
    ),
    pictures: (
      <>
        <Illustration
          testID="photo"
          source={{ uri: `${origin}/photo`, width: 1920, height: 1080 }}
          width={80}
          height={80}
        />
        <Illustration testID="drawing" source={`${origin}/drawing.svg`} width={80} height={80} />
      </>
    ),
    html: (
      <HtmlRenderer
        payload={query
          .get('html')
          ?.repeat(Number(query.get('times') ?? 1))
          .concat('The end')}
      />
    ),
  };

  return (
    <View>
      <Link onPress={() => setIsVisible(true)}>Open</Link>
      <P testID="notes" style={{ minHeight: 24 }}>
        {notes.join(' ')}
      </P>
      {scenes[query.get('scene') ?? '']}
    </View>
  );
}

const styles = StyleSheet.create({ padded: { paddingHorizontal: 40 } });
