import QtQuick
import Tessellane.Components

// Something that can be ticked, with a line about it. All of it can be pressed.
BlockPressable {
    id: option

    property bool isTicked: false
    property string detail

    implicitHeight: texts.height + 24
    hasShadow: false
    Accessible.role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.checked: isTicked
    Accessible.description: detail

    BlockBox {
        x: 12
        anchors.verticalCenter: parent.verticalCenter
        width: 20
        height: 20
        color: option.isTicked ? BlockColors.yellow : BlockColors.paper

        Icon {
            anchors.centerIn: parent
            visible: option.isTicked
            name: "check"
            size: 16
            color: BlockColors.inkOnSignal
        }
    }
    Column {
        id: texts
        x: 46
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - 12
        spacing: 2

        Label {
            width: parent.width
            text: option.text
            size: 13
            font.weight: 800
            color: option.enabled ? BlockColors.ink : BlockColors.softInk
            wrapMode: Text.Wrap
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: option.detail
            size: 12
            color: BlockColors.softInk
            wrapMode: Text.Wrap
        }
    }
}
