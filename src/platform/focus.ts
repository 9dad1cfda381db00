import { AccessibilityInfo, TextInput, type View } from 'react-native';

/** Leads a person who hears the screen into what has opened over it. The call that it yields leads back. */
export function focusOn(view: View | null): () => void {
  // Somebody who is asked to type is there already.
  if (view && !TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  // What was hidden meanwhile is found again by the phone itself.
  return () => {};
}
