import QtQuick
import Tessellane.Components

// For the code of a colour in an own system.
TextInputField {
    padding: 8
    size: 14
    horizontalAlignment: TextInput.AlignHCenter
    placeholderText: Texts.translate("imageToPixelColorCode")
    lengthLimit: 16
    inputMethodHints: Qt.ImhPreferUppercase | Qt.ImhNoPredictiveText
    filter: text => text.toUpperCase()
}
