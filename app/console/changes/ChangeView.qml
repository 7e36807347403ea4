import QtQuick
import Tessellane.Components

// What a value is, and what it shall be: "10 → no limit".
Column {
    id: change

    property alias label: caption.text
    // Undefined where there was nothing before.
    property var from
    property string to
    // What else there is to know.
    property alias hint: note.text

    spacing: 3
    Accessible.role: Accessible.StaticText
    Accessible.name: label + ": " + (from === undefined ? to : from + " → " + to)

    Label {
        id: caption
        width: parent.width
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Flow { // long texts stand below each other
        width: parent.width
        spacing: 8

        Label {
            id: before
            width: Math.min(implicitWidth, parent.width)
            visible: change.from !== undefined
            text: change.from ?? ""
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        Label { visible: before.visible; text: "→"; color: AppColors.textSecondary }
        Label {
            width: Math.min(implicitWidth, parent.width)
            text: change.to
            font.weight: text.length < 80 ? 700 : 400
            wrapMode: Text.Wrap
        }
    }
    Label {
        id: note
        width: parent.width
        visible: text !== ""
        size: 12
        color: AppColors.warning
        wrapMode: Text.Wrap
    }
}
