import QtQuick
import Tessellane.Components

// Fills a page with a column that scrolls.
ScrollingColumn {
    anchors.fill: parent
    focus: true
    margin: Metrics.margin(width)
    topPadding: 8
    bottomPadding: 24
    spacing: 16
}
