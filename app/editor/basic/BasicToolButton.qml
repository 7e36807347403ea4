import QtQuick
import Tessellane.Components

// One of the five tools. The one in hand lies on a pill.
BareButton {
    id: button

    property bool selected: false
    // Below the symbol, in place of a hint.
    property bool showsName: true
    readonly property color inkColor: selected ? "white" : scheme.textSecondary

    scheme: WorkspaceColors
    focusRadius: 17
    hoverEnabled: true
    focusPolicy: Qt.TabFocus // after a click, the keys go on with what is on the canvas
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Item {
        implicitWidth: 56
        implicitHeight: 34

        Rectangle {
            id: pill
            anchors.horizontalCenter: parent.horizontalCenter
            width: 56
            height: 34
            radius: 17
            color: Qt.alpha("#1899A5", button.selected ? 1 : 0)

            Behavior on color { ColorAnimation { duration: Motion.calm } }

            StateLayer {
                anchors.fill: parent
                control: button
                pressed: button.down
                radius: 17
                color: "white"
            }
            Icon { anchors.centerIn: parent; name: button.icon.name; size: 26; color: button.inkColor }
        }
        Label {
            anchors { top: pill.bottom; topMargin: 3; left: parent.left; right: parent.right }
            visible: button.showsName
            text: button.text
            size: 11
            color: button.inkColor
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
            shrinks: true
        }
    }

    Hint { text: button.text; shown: !button.showsName && (button.hovered || button.visualFocus) }
}
