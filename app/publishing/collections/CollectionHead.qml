import QtQuick
import Tessellane.Components

// What a collection is about, above its works.
Column {
    id: head

    // Undefined until it is there.
    property var collection
    readonly property string description: collection?.description?.trim() ?? ""
    readonly property int count: collection?.artworkCount ?? 0

    spacing: 6
    bottomPadding: description || count > 0 ? 12 : 0

    Label {
        width: parent.width
        visible: text !== ""
        text: head.description
        leading: 1.5
        wrapMode: Text.Wrap
        maximumLineCount: 3
        elide: Text.ElideRight
    }
    Row {
        visible: head.count > 0
        spacing: 4

        Icon { name: "bookmark"; size: 16; color: AppColors.accent }
        Label {
            text: Texts.translate("albumWorksCount", {count: head.count})
            size: 13
            color: AppColors.textSecondary
        }
    }
}
