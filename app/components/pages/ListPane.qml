import QtQuick
import Tessellane.Components

// Fills a page with a list.
PagedListView {
    anchors.fill: parent
    focus: true
    margin: Metrics.margin(width)
    topPadding: 8
    bottomPadding: 24
    gap: 10
}
