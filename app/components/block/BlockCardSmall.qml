import Tessellane.Components

// A card of the block kit for a row of a list, which fills it.
BlockCard {
    depth: 2
    padding: 0
}
