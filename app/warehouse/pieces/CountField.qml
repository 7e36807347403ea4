import QtQuick
import Tessellane.Components

// A field for a number of beads or packs.
TextInputField {
    inputMethodHints: Qt.ImhDigitsOnly
    lengthLimit: 9 // no stock holds more
    selectsOnFocus: true
    filter: text => text.replace(/\D/g, "")
}
