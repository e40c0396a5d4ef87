import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { registerRootComponent } from 'expo';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { formReducer } from '#/core/form/formSlice';
import { useFonts } from '../theme/useFonts';
import { Button } from '../button/Button';
import { SheetHost } from '../sheet/SheetHost';
import { Form } from './Form';
import { Field } from './Field';
import { InputSelect } from './InputSelect';
import { InputText } from './InputText';

const store = configureStore({
  reducer: combineReducers({ ...reducers, form: formReducer }) as never,
  middleware: () => [] as never,
});
const options = ['Man', 'Woman', 'Non-binary', 'Other', 'Unsure', 'Prefer not to say'].map((label) => ({
  label,
  value: label.toLowerCase(),
}));

function App() {
  if (!useFonts()) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <SheetHost>
            <ScrollView style={{ flex: 1, backgroundColor: 'white' }} contentContainerStyle={{ padding: 16 }}>
              <Form
                name="x"
                initialValues={{ off: 'man' }}
                validate={({ gender }) => ({ gender: gender ? undefined : 'Needed' })}
                onSubmit={() => undefined}
              >
                {({ submit, values }) => (
                  <View style={{ gap: 16 }}>
                    <Field name="name" component={InputText} label="Name" />
                    <Field
                      name="gender"
                      component={InputSelect}
                      label="Gender"
                      placeholder="Select"
                      options={options}
                    />
                    <Field
                      name="searched"
                      component={InputSelect}
                      label="Searched"
                      placeholder="Select"
                      options={options}
                      withSearchBar
                      noResultsFilteredLabel="Nothing found"
                      searchBarFunction={(text, all) => all.filter(({ label }) => !text || label?.includes(text))}
                    />
                    <Field
                      name="off"
                      component={InputSelect}
                      label="Off"
                      placeholder="Select"
                      options={options}
                      disabled
                    />
                    <Button onPress={submit}>{JSON.stringify(values)}</Button>
                  </View>
                )}
              </Form>
            </ScrollView>
          </SheetHost>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </Provider>
  );
}
registerRootComponent(App);
