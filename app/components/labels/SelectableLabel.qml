import QtQuick
import Tessellane.Components

// A text that the user can select and copy.
TextEdit {
    id: label

    property real size: 14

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

    TextMenu { text: label }
}
