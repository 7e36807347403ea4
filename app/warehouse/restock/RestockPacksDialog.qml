import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user write a number of packs, which may be 0. Answers with it.
InputDialog {
    id: dialog

    property string code
    property int packs: 0

    title: Texts.translate("restockPacksLabel")
    onOpened: field.forceActiveFocus(Qt.TabFocusReason)
    onConfirmed: closeWith(Number(field.text))

    CountField {
        id: field
        width: parent.width
        label: dialog.code
        text: dialog.packs
        trailing: UnitLabel { text: Texts.translate("restockPackUnit") }
    }
}
