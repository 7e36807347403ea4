import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Tells that the beads of a colour are placed, or takes that back.
PlainButton {
    id: button

    required property TaskInHand work
    // A BoardColor; undefined for none.
    property var bead
    // With its text, not only with a symbol.
    property bool isWide: false
    readonly property string key: bead?.key ?? ""
    readonly property string entryId: key // the next colour may follow below the pointer
    readonly property bool isDone: work.doneKeys.includes(key)

    implicitWidth: isWide ? 172 : 56 // it stays where it is when its text changes
    implicitHeight: 52
    horizontalPadding: 14
    radius: 14
    enabled: work.isOpen && work.keys.includes(key)
    focusPolicy: Qt.TabFocus // the keys for the board stay with the board
    color: isDone ? AppColors.warning : AppColors.success
    fillColor: AppColors.tint(color)
    frameColor: Qt.alpha(color, 0.5)
    text: Texts.translate(isDone ? "beadViewerUndoDone" : "beadViewerMarkDone")
    onClicked: work.setDone(key, !isDone)

    contentItem: Row {
        spacing: 8

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            name: button.isDone ? "undo" : "check"
            size: 28
            color: button.shownInkColor
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - symbol.width - parent.spacing
            visible: button.isWide
            text: button.text
            font.weight: 700
            color: button.shownInkColor
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }

    Hint { text: button.text; shown: !button.isWide && (button.hovered || button.visualFocus) }
}
