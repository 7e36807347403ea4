import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    title: Texts.translate("exportSettingsTitle")
    // Beside the preview it leaves the page to the user, who may zoom in or save.
    modal: !isBeside
    Binding on closePolicy { when: dialog.isBeside; value: T.Popup.CloseOnEscape }

    Loader {
        width: parent.width
        sourceComponent: dialog.work.kinds[dialog.work.current].id === "blueprint" ? sheetOptions : pictureOptions
    }
    Component { id: sheetOptions; SheetOptions { work: dialog.work; dialogHeight: dialog.height } }
    Component { id: pictureOptions; PictureOptions { work: dialog.work } }
}
