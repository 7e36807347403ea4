import QtQuick
import Tessellane.Components

// Tells that there is nothing yet, and what can be done about it.
Column {
    id: view

    property string icon
    property string title
    property string subtitle
    property color tone: AppColors.accent
    // Without it there is no button.
    property string actionText

    signal action()

    Rectangle {
        readonly property bool onBoard: Ground.onBoard

        anchors.horizontalCenter: parent.horizontalCenter
        width: 72
        height: 72
        radius: onBoard ? 0 : 0.3 * width
        color: onBoard ? BlockColors.paper : Qt.alpha(view.tone, 0.08)
        border { width: onBoard ? 2 : 0; color: BlockColors.frame }

        Icon {
            anchors.centerIn: parent
            name: view.icon
            size: 32
            color: parent.onBoard ? BlockColors.ink : Qt.alpha(view.tone, 0.72)
        }
    }
    Label {
        width: parent.width
        topPadding: 14
        text: view.title
        size: 15
        font.weight: 700
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Label {
        width: parent.width
        topPadding: 4
        visible: text !== ""
        text: view.subtitle
        size: 13
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
    Item { width: 1; height: 16; visible: button.visible }
    MainButton {
        id: button
        anchors.horizontalCenter: parent.horizontalCenter
        visible: text !== ""
        text: view.actionText
        textWeight: 600
        onClicked: view.action()
    }
}
