import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

BottomSheet {
    id: sheet

    required property PhotoPattern photo

    title: Texts.translate("extractorAdvancedSettings")
    defaultAction: doneButton
    footer: FilledButton {
        id: doneButton
        Layout.fillWidth: true
        text: Texts.translate("editorConfirm")
        onClicked: sheet.close()
    }

    FineSettings {
        width: parent.width
        photo: sheet.photo
    }
}
