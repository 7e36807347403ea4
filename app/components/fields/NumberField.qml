import QtQuick
import Tessellane.Components

// A field for a whole number of a range.
TextInputField {
    required property int smallest
    required property int largest
    readonly property string rangeText: Texts.translate("createCanvasRange", {min: smallest, max: largest})

    // Whether it holds such a number; if not, it says so.
    function check(): bool {
        // Programs that type what somebody speaks go past the filter.
        errorText = /\D|^$/.test(text) ? Texts.translate("createCanvasIntegerRequired")
            : text < smallest || text > largest ? rangeText : ""
        return errorText === ""
    }

    inputMethodHints: Qt.ImhDigitsOnly
    lengthLimit: 4
    selectsOnFocus: true
    filter: text => text.replace(/\D/g, "")
    onTextChanged: errorText = text > largest ? rangeText : "" // more digits will not help
}
