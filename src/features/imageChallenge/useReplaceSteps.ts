import { CommonActions, useNavigation } from '@react-navigation/native';
import { STEPS } from './steps';

/** Drops the steps from the screen's stack, and puts the given routes in their place. */
export function useReplaceSteps() {
  const navigation = useNavigation();
  return (...others: { name: string; params?: object }[]) =>
    navigation.dispatch((state) => {
      const kept = state.routes.filter(({ name }) => !STEPS.includes(name));
      const routes = [...kept.map(({ key, name, params }) => ({ key, name, params })), ...others];
      return { ...CommonActions.reset({ index: routes.length - 1, routes }), target: state.key };
    });
}
