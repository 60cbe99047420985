/*
 * Seeds the content pages, with their longer texts kept as Markdown constants above the function
 * that lists them.
 */
import { numbered, type Row } from '../core/table';

type ContentPageRow = Row & {
  slug: string;
  title: string;
  /**
   * Null for a page with no text yet, as with the unpublished campus rules.
   */
  content: string | null;
  is_published: boolean;
};

/**
 * The lines start at the left margin because a template literal keeps its indentation, and
 * Markdown can read indented lines as code.
 */
const ABOUT = `# Sobre Tavmir

Som una acadèmia de futbol *(i no només de futbol)* per a nens i nenes de **5 a 14 anys**.
Entrenem en grups reduïts, perquè cadascú pugui avançar al seu ritme.

## Com treballem

- **Grups petits**, amb un entrenador de referència.
- **Seguiment individual**, amb avaluacions que la família pot consultar.
- **Joc net**, dins i fora del camp.

### On som

Al Camp Municipal de la Riera, al Pavelló del Turó i a la pista de l'Escola Els Pins.`;

/**
 * Opens with a plain paragraph, and its only top-level heading comes near the end, so a renderer
 * cannot count on a title in the first line.
 */
const PRICES = `Cada activitat mostra el seu preu al catàleg, abans de fer la inscripció.

## Activitats de temporada

- La quota és **mensual** i depèn dels dies d'entrenament.
- La matrícula es paga *una sola vegada* per temporada.

## Campus i jornades

### Pagament únic

Es paguen en fer la inscripció, per setmanes o sencers.

# Tavmir Club

Els socis reserven les sessions del club a **preu de soci**.`;

const PRIVACY = `# Política de privacitat

Aquest text és un **exemple** i no té cap valor legal.

## Quines dades tractem

- Les dades de contacte de la família.
- El nom, la data de naixement i l'assistència de cada infant.
- Les dades de salut que la família *decideix* compartir.

### Els teus drets

Pots consultar, corregir o esborrar les teves dades escrivint a **privacitat@example.com**.`;

/**
 * Pages are told apart by `slug`, so keep each one unique.
 */
export function seedContentPages(): ContentPageRow[] {
  return numbered([
    { slug: 'sobre-tavmir', title: 'Sobre Tavmir', content: ABOUT, is_published: true },
    { slug: 'preus', title: 'Preus', content: PRICES, is_published: true },
    {
      slug: 'politica-privacitat',
      title: 'Política de privacitat',
      content: PRIVACY,
      is_published: true,
    },
    { slug: 'normativa', title: 'Normativa del campus', content: null, is_published: false },
  ]);
}
