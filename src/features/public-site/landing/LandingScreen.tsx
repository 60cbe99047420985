/*
 * Greets visitors and sends them on to sign in, to register or to one of the public pages. Whether
 * the user is signed in comes from the auth store, and a signed-in one gets a redirect home in
 * place of the page. The four links to public sections come from a table of pairs, drawn by a
 * shared button, while the footer writes out its own two. Buttons and links push their route, so
 * the landing stays in the history for going back.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';

import { TavmirLogo, VersionLine } from '@/features/sign-in';
import { t } from '@/i18n';
import { Redirect } from '@/shell/back';
import { routes } from '@/shell/routes';
import { useAuthStore } from '@/store/auth.store';
import {
  Button,
  Column,
  Divider,
  Row,
  Screen,
  space,
  Text,
  TextLink,
  useReflows,
  type IconName,
} from '@/ui';

type SiteLink = { label: string; icon: IconName; route: string; testID: string };

/**
 * The pairs are the rows as they are drawn, the first of each on the left. The left link's testID
 * is also the row's key, so it must be unique. Labels are fixed when the module loads, not on each
 * render.
 */
const LINK_ROWS: [SiteLink, SiteLink][] = [
  [
    {
      label: 'Calendari',
      icon: 'calendar',
      route: routes.public.calendar,
      testID: 'btn-landing-calendar',
    },
    {
      label: 'Activitats',
      icon: 'list',
      route: routes.public.activities,
      testID: 'btn-landing-activities',
    },
  ],
  [
    {
      label: t('league.public.navLink'),
      icon: 'award',
      route: routes.public.league,
      testID: 'btn-landing-league',
    },
    {
      label: t('landing.continguts'),
      icon: 'book-open',
      route: routes.public.feed,
      testID: 'btn-landing-continguts',
    },
  ],
];

export function LandingScreen() {
  // Until the store is hydrated, the user counts as signed out and sees the landing.
  const isSignedIn = useAuthStore((state) => state.isHydrated && state.isAuthenticated);
  // Side by side, the two links of a row lean towards the divider between them; once stacked, they
  // are centred and the divider goes.
  const stacks = useReflows();

  // The landing lies beneath every public page and the sign-in form. `Redirect` waits for the
  // focus, so it never pulls a signed-in user away from those.
  if (isSignedIn) return <Redirect href={routes.home} />;

  return (
    <Screen gap="xxl" contentStyle={styles.content}>
      <Column gap="sm" justify="center" style={styles.hero}>
        <TavmirLogo size={180} />
        <Text variant="display" role="heading" align="center" testID="landing-title">
          {'La teva acadèmia\n'}
          <Text italic tone="accent">
            (no només)
          </Text>
          {' de futbol'}
        </Text>
      </Column>

      <Column gap="md">
        <Button
          variant="cta"
          size="lg"
          full
          testID="btn-landing-login"
          onPress={() => router.push(routes.login)}
        >
          Iniciar sessió
        </Button>
        <Button
          variant="outline"
          size="lg"
          full
          testID="btn-landing-register"
          onPress={() => router.push(routes.register)}
        >
          Crear compte
        </Button>
      </Column>

      {LINK_ROWS.map(([left, right]) => (
        <Row key={left.testID} reflow gap="lg">
          <Column flex align={stacks ? 'center' : 'end'}>
            <SiteLinkButton {...left} />
          </Column>
          {stacks ? null : <Divider vertical />}
          <Column flex align={stacks ? 'center' : 'start'}>
            <SiteLinkButton {...right} />
          </Column>
        </Row>
      ))}

      <Footer />
    </Screen>
  );
}

function SiteLinkButton({ label, icon, route, testID }: SiteLink) {
  return (
    <TextLink size={14} icon={icon} testID={testID} onPress={() => router.push(route)}>
      {label}
    </TextLink>
  );
}

function Footer() {
  return (
    <Column>
      <Row reflow justify="center">
        <TextLink
          size={12}
          tone="secondary"
          testID="link-about"
          onPress={() => router.push(routes.public.about)}
        >
          Sobre Tavmir
        </TextLink>
        <Text tone="quiet">·</Text>
        <TextLink
          size={12}
          tone="secondary"
          testID="link-pages"
          onPress={() => router.push(routes.public.pages)}
        >
          Informació
        </TextLink>
      </Row>
      <VersionLine />
    </Column>
  );
}

/**
 * The hero may grow into spare height, and centres its contents there.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: space.xxl, paddingBottom: space.xxl },
  hero: { flexGrow: 1 },
});
