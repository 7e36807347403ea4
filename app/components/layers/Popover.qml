import Tessellane.Components

// A menu or panel beside its parent, the item that it belongs to, with the page in sight.
Layer {
    id: popover

    property real radius: 12

    margins: 8
    barrierColor: "transparent"
    background: Surface {
        radius: popover.radius
        color: popover.scheme.cardBackground
        borderWidth: 1
        borderColor: popover.scheme.border
        shadows: Shadow { color: popover.scheme.cardShadow; y: 4; blur: 16 }
    }
}
