import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useBackKey } from '../host/useBackKey';
import { useHeaderActions } from '../navigation/useHeaderActions';

/** Runs `save` when the user goes back from an editor without a Save, by the header's arrow or the back key. */
export function useSaveOnBack(save: () => void): void {
  const navigation = useNavigation();
  useHeaderActions({ leftAction: save });
  useBackKey(useIsFocused(), () => {
    save();
    navigation.goBack();
  });
}
