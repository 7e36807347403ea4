import QtQuick
import Tessellane.Components

// A page that lies on squared paper with a few stickers, below a large title.
Page {
    id: page

    Ground.isPaper: true
    hasLargeTitle: true
    ground: [
        PaperBackdrop { anchors.fill: parent; opacity: Theme.decoration; grid: true },
        DecoratedBackdrop { anchors.fill: parent; hasStar: page.width >= 600 && page.actions.length === 0 }
    ]
}
