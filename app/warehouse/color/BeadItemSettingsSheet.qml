import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user say when a colour runs low, and note something about it.
BottomSheet {
    id: sheet

    property alias bead: color.bead

    title: Texts.translate("beadViewerEditCode", {code: bead.code})

    StockedColor {
        id: color
        onSaved: sheet.close()
    }

    Column {
        width: parent.width
        spacing: 14

        CountField {
            id: threshold
            width: parent.width
            label: Texts.translate("beadFieldWarn")
            focus: true
            Component.onCompleted: text = sheet.bead.warnThreshold
        }
        TextInputField {
            id: note
            width: parent.width
            label: Texts.translate("beadFieldNote")
            errorText: color.saving.failure && Texts.translate(color.saving.failure)
            Component.onCompleted: text = sheet.bead.note
        }
        FilledButton {
            width: parent.width
            textWeight: 700
            text: Texts.translate("exitConfirmSave")
            loading: color.saving.running
            onClicked: color.saveSettings(threshold.text, note.text)
        }
    }
}
