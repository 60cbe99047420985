import { useSitemap } from 'expo-router';

type RouteNode = NonNullable<ReturnType<typeof useSitemap>>;

function childrenAt(node: RouteNode, href: string): RouteNode[] {
  if (node.href === href) return node.children;
  return node.children.flatMap((child) => childrenAt(child, href));
}

/** The names of the routes directly below a layout, which are those that it may declare as tabs. */
export function useChildRouteNames(layoutHref: string): string[] {
  const root = useSitemap();
  return (root ? childrenAt(root, layoutHref) : []).map(
    ({ href }) => String(href).slice(`${layoutHref}/`.length) || 'index',
  );
}
