import QtQuick
import Tessellane.Components

// A whole number of a Form. What was typed stays, and the rule of its value tells what is no such number.
FormLine {
    inputMethodHints: Qt.ImhFormattedNumbersOnly
    selectsOnFocus: true
}
