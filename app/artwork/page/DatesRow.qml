import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Since when a work is as it is.
Row {
    id: row

    required property var artwork
    readonly property var time: artwork.updatedAt ?? artwork.createdAt

    visible: Boolean(time)
    spacing: 5

    Icon { anchors.verticalCenter: label.verticalCenter; name: "schedule"; size: 14; color: AppColors.textSecondary }
    Label {
        id: label
        width: Math.min(implicitWidth, row.width - x)
        text: row.time ? Texts.translate(row.artwork.updatedAt ? "artworkUpdatedAt" : "artworkCreatedAt",
                                         {date: Qt.formatDate(row.time, "yyyy-MM-dd")}) : ""
        size: 12
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
}
