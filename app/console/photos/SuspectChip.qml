import QtQuick
import Tessellane.Components
import Tessellane.Console

// Leaves only what the automatic review doubts.
ChoiceChip {
    required property PhotoQueue queue

    text: Texts.translate("adminSuspectOnly")
    selected: queue.suspectOnly
    Accessible.role: Accessible.CheckBox
    onClicked: queue.suspectOnly = !queue.suspectOnly
}
