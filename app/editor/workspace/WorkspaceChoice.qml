import QtQuick
import Tessellane.Components

// One of a few answers in a WorkspaceDialog. Unlike a ChoiceChip it can wait for what it brings.
LabelledButton {
    property bool isChosen: false

    implicitHeight: 32
    horizontalPadding: 12
    radius: 6
    textSize: 13
    textWeight: isChosen ? 700 : 500
    scheme: WorkspaceColors
    fillColor: isChosen ? WorkspaceColors.confirm : scheme.panelBackground
    inkColor: isChosen ? scheme.textOnAccent : scheme.textPrimary
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: isChosen
}
