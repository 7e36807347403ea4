import QtQuick
import Tessellane.Components

// A colour in a SwatchGrid.
BareButton {
    required property int index

    focusPolicy: GridView.isCurrentItem || activeFocus ? Qt.StrongFocus : Qt.ClickFocus
    hoverEnabled: true
    Accessible.role: Accessible.checkable ? Accessible.RadioButton : Accessible.Button
    onClicked: GridView.view.currentIndex = index
}
