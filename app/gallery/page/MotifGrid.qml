import QtQuick
import Tessellane.Components

// Cards of the gallery side by side.
ListPane {
    columns: Math.max(width < 560 ? 3 : 4, Math.min(Math.floor((width - 32) / 160), 8))
    gap: 8
    margin: Metrics.margin(width, Metrics.Broad)
    emptyView: EmptyStateView {
        icon: "collections"
        title: Texts.translate("motifAtlasEmpty")
    }
}
