import QtQuick
import Tessellane.Components

// A message across a page of the block kit, in a signal colour.
BlockBox {
    id: banner

    property alias text: message.text
    property alias symbol: icon.name
    property alias textFont: message.font
    property bool isBusy: false
    // Stands at the end, if there is something to do about it.
    default property alias actions: end.data

    implicitHeight: Math.max(44, message.height + 24, end.height + 16)
    Accessible.role: Accessible.AlertMessage
    Accessible.name: text

    Icon {
        id: icon
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        visible: !banner.isBusy
        size: 18
        color: BlockColors.inkOnSignal
    }
    LaterView {
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        visible: banner.isBusy
        sourceComponent: ProgressRing { size: 18; color: BlockColors.inkOnSignal }
    }
    Label {
        id: message
        x: 40
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - 12 - (end.width > 0 ? end.width + 10 : 0)
        size: 12.5
        leading: 1.4
        font { weight: 800; letterSpacing: 0.3 }
        color: BlockColors.inkOnSignal
        wrapMode: Text.Wrap
    }
    Row {
        id: end
        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
    }
}
