import QtQuick
import Tessellane.Components

// Works side by side, as many as there is room for.
PagedListView {
    // For whatever stands there instead of works.
    readonly property real room: height - topPadding - bottomPadding

    columns: width >= 1500 ? Math.floor(width / 280) : width >= 1200 ? 5 : width >= 740 ? 4 : 3
    gap: width >= 740 ? 16 : 8
    bottomPadding: Metrics.footMargin
}
