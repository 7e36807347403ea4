import QtQuick
import Tessellane.Components

// A small picture with what it shows above, and from when it is below.
Column {
    id: column

    property alias text: caption.text
    property var time
    default property alias picture: place.data

    spacing: 4

    Label {
        id: caption
        width: place.width
        size: 11
        font.weight: 700
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
        shrinks: true
    }
    Item {
        id: place
        width: childrenRect.width
        height: childrenRect.height
    }
    Label {
        width: place.width
        visible: !!column.time
        text: column.time ? Texts.time(column.time) : ""
        size: 11
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        shrinks: true
    }
}
