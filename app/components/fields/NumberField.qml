import QtQuick
import Tessellane.Components

// A field for a whole number, which check() holds against its range.
TextInputField {
    required property int smallest
    required property int largest

    function check() {
        errorText = text === "" ? Texts.translate("createCanvasIntegerRequired")
            : text < smallest || text > largest ? Texts.translate("createCanvasRange", {min: smallest, max: largest})
            : ""
    }

    inputMethodHints: Qt.ImhDigitsOnly
    lengthLimit: 4
    selectsOnFocus: true
    filter: text => text.replace(/\D/g, "")
}
