import QtQuick
import Tessellane.Components

// Cards of the gallery side by side.
ListPane {
    id: grid

    // While something else is searched for.
    property bool isBusy: false

    // Four cards in a narrow window would cut their names.
    columns: Math.max(width < 560 ? 3 : 4, Math.min(Math.floor((width - 2 * margin) / 160), 8))
    gap: 8
    margin: Metrics.margin(width, Metrics.Broad)
    topPadding: 16
    emptyView: EmptyStateView {
        icon: "collections"
        title: Texts.translate("motifAtlasEmpty")
    }

    Surface {
        id: busy
        anchors.centerIn: parent
        width: 68
        height: 68
        visible: grid.isBusy
        radius: 34
        color: "#19132B"
        borderWidth: 2
        borderColor: "#F6C85F"
        shadows: Shadow { color: Qt.alpha(busy.borderColor, 0.35); blur: 18 }

        ProgressRing { anchors.centerIn: parent; size: 30; color: busy.borderColor }
    }
}
