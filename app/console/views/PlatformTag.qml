import QtQuick
import Tessellane.Components
import Tessellane.Console

// The system that somebody uses the program on, in the colour of that.
ToneLabel {
    property string platform
    readonly property color hue: AccountLooks.platformColor(platform)

    text: platform.toUpperCase() || Texts.translate("adminUnknownClient")
    textSize: 11
    tone: Theme.shade(Qt.darker(hue, 1.5), Qt.lighter(hue, 1.3)) // so that one can read it
}
