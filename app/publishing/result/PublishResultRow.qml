import QtQuick
import Tessellane.Components

// One fact about an artwork. A button may stand behind it.
Item {
    id: row

    property alias symbol: icon.name
    property alias text: label.text
    property alias value: pill.text
    property alias tone: pill.tone
    default property alias trailing: end.data

    width: parent.width
    height: Math.max(48, label.height + 16)

    Icon {
        id: icon
        anchors.verticalCenter: parent.verticalCenter
        size: 20
        color: AppColors.textSecondary
    }
    Label {
        id: label
        anchors { left: icon.right; right: end.left; verticalCenter: parent.verticalCenter; margins: 12 }
        wrapMode: Text.Wrap
    }
    Row {
        id: end
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }

        ToneLabel { id: pill; anchors.verticalCenter: parent.verticalCenter; maximumWidth: row.width / 2 }
    }
}
