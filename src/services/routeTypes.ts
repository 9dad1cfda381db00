import type { ComponentType } from 'react';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Every name that can be opened, with what its screen takes; `src/app/routes.ts` puts them together. */
export type RouteParams = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;
export type RouteName = keyof RouteParams;

export type LoadScreen = () => Promise<{ default: ComponentType<any> }>;

/** How the stack shows a route. */
export type Route<Params = any> = {
  /** Absent for `Home` and `NoNet`, which are there from the start. */
  screen?: LoadScreen;
  /** `shared`: the title bar with the parameter `name`. Else the screen draws one. */
  header?: 'shared';
  /** Slides in from the right on both phones; else the platform's own transition. */
  slide?: true;
  /**
   * The parameters that make it another screen. An open one that is named again with others gives way
   * to a new one; else it stays and gets the new parameters. When not given, all of them count but
   * functions and `name`, which is a title.
   */
  of?: (keyof NonNullable<Params>)[];
};

export type Routes<Params> = { [Name in keyof Params]: Route<Params[Name]> };

/** Ids of the academy's records arrive as number or text. */
export type Id = number | string;

/** A label as posts and questions carry it; the academy spells it so. */
export type Label = { lable_id: Id; lable_name: string };

/** What a tab screen tells the tab bar through its route's parameters, beside its own ones. */
export type TabParams<Own = unknown> =
  | (Own & {
      /** False hides the tab bar while this tab is shown. */
      tabBarVisible?: boolean;
      /** Closes every overlay of the tab; the bar calls it before it comes back to the tab. */
      handleInit?: () => void;
    })
  | undefined;

/** What a screen component gets. */
export type ScreenProps<Name extends RouteName> = {
  route: { key: string; name: Name; params: RouteParams[Name] };
  navigation: NativeStackNavigationProp<RouteParams, Name>;
};
