import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Names the open document. A press leads to the others.
BareButton {
    id: button

    required property OpenDocument document

    text: Texts.translate("editorOpenOther")
    scheme: WorkspaceColors
    focusRadius: 10
    hoverEnabled: true
    Accessible.description: document.title

    contentItem: Item {
        implicitWidth: label.implicitWidth + arrow.width + 20
        implicitHeight: 36

        StateLayer {
            anchors.fill: parent
            control: button
            pressed: button.down
            radius: 10
            color: "white"
        }
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            x: 10
            width: parent.width - arrow.width - 20
            text: button.document.title
            size: 15
            font.weight: 700
            color: "white"
            elide: Text.ElideRight
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 6; verticalCenter: parent.verticalCenter }
            name: "expand_more"
            size: 20
            color: WorkspaceColors.textSecondary
        }
    }
}
