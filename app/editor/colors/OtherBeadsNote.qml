import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Tells that the document is made with other beads than the user's, and leads to a version with his.
PlainButton {
    id: note

    readonly property OpenDocument document: ColorChoice.document
    readonly property bool isNeeded: document?.hasOtherBeads ?? false

    implicitHeight: implicitContentHeight + 14
    horizontalPadding: 12
    radius: 10
    visible: isNeeded
    color: scheme.danger
    fillColor: Qt.alpha(color, 0.12)
    text: Texts.translate("assetsPaletteMismatch")
    onClicked: FloatingGuard.settle(document.drawing, () => document.adaptColors())

    contentItem: Item {
        implicitWidth: label.x + label.implicitWidth
        implicitHeight: label.height

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            name: "sync_problem"
            size: 16
            color: note.color
        }
        Label {
            id: label
            x: symbol.width + 8
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x
            text: note.text
            size: 12
            font.weight: 700
            color: note.color
            wrapMode: Text.Wrap
        }
    }
}
