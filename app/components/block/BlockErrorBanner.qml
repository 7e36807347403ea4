import Tessellane.Components

// Tells what went wrong on a page of the block kit.
BlockBanner {
    color: BlockColors.pink
    symbol: "warning"
}
