import Tessellane.Components

// How many colours there are, and how many beads of them.
Label {
    property int colors: 0
    property real beads: 0

    topPadding: 9
    text: Texts.translate("beadStockStats", {colors, beads: Texts.formatThousands(beads)})
    font.weight: 700
    color: AppColors.accentStrong
}
