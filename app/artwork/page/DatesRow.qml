import QtQuick
import Tessellane.Artwork
import Tessellane.Components

// Since when a work is as it is.
Row {
    id: row

    required property var artwork

    visible: artwork.dayOfChange !== ""
    spacing: 5

    Icon { anchors.verticalCenter: label.verticalCenter; name: "schedule"; size: 14; color: AppColors.textSecondary }
    Label {
        id: label
        width: Math.min(implicitWidth, row.width - x)
        text: Texts.translate(row.artwork.updatedAt ? "artworkUpdatedAt" : "artworkCreatedAt",
                              {date: row.artwork.dayOfChange})
        size: 12
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
}
