import QtQuick
import Tessellane.Components

// A text that the user can select and copy.
TextEdit {
    id: label

    property real size: 14
    // The Tab key has led here, as controls tell it.
    property bool visualFocus: false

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
    onActiveFocusChanged: visualFocus = activeFocus && !pointer.active

    PointHandler { id: pointer }
    Rectangle {
        anchors { fill: parent; margins: -3 }
        visible: label.visualFocus
        color: "transparent"
        border { width: 2; color: AppColors.accent }
    }
    TextMenu { text: label }
}
