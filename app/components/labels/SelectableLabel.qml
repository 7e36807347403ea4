import QtQuick
import Tessellane.Components

// A text that the user can select and copy.
TextEdit {
    id: label

    property real size: 14
    // The Tab key has led here, as controls tell it.
    readonly property bool visualFocus: activeFocus && !wasPressed
    // Stays while a menu or another window has the keyboard, which comes back then.
    property bool wasPressed: false

    Accessible.role: Accessible.StaticText
    Accessible.name: text
    readOnly: true
    selectByMouse: true
    activeFocusOnTab: true
    color: AppColors.textPrimary
    selectionColor: Qt.alpha(AppColors.accent, 0.35)
    selectedTextColor: color
    font.pointSize: size * 0.75 // 72 points are 96 pixels
    textFormat: TextEdit.PlainText
    wrapMode: TextEdit.Wrap
    onFocusChanged: if (!focus) wasPressed = false

    PointHandler {
        acceptedButtons: Qt.LeftButton | Qt.RightButton
        onActiveChanged: if (active) label.wasPressed = true
    }
    Rectangle {
        anchors { fill: parent; margins: -3 }
        visible: label.visualFocus
        color: "transparent"
        border { width: 2; color: AppColors.accent }
    }
    TextMenu { text: label }
}
