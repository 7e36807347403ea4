import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Palettes

// Saves a shared palette as a colour system of the user, under a name that he chooses.
FilledButton {
    id: entry

    required property var paletteId
    readonly property var palette: SharedPalettes.palette(paletteId).value

    implicitHeight: 48
    icon.name: "download"
    text: Texts.translate("paletteSaveLocal")
    textWeight: 700
    enabled: palette !== undefined
    loading: copy.saving.running
    onClicked: Layers.open("Tessellane.Components/NameDialog", {
        title: Texts.translate("paletteCreate"),
        name: palette.name,
        hint: Texts.translate("paletteShareNameHint"),
        lengthLimit: 60,
        confirmText: Texts.translate("editorSave")
    }, name => { if (name) copy.save(palette, name) })

    PaletteSaving { id: copy }
}
