import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    title: Texts.translate("exportSettingsTitle")

    Loader {
        width: parent.width
        sourceComponent: dialog.work.kinds[dialog.work.current].id === "blueprint" ? sheetOptions : pictureOptions
    }
    Component { id: sheetOptions; SheetOptions { work: dialog.work; dialogHeight: dialog.height } }
    Component { id: pictureOptions; PictureOptions { work: dialog.work } }
}
