import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Palettes

// The palettes that people share. In manager mode they are looked at and saved; else the page closes with one of them.
Page {
    id: page

    property bool managerMode: false

    function showMenu(button: Item) {
        const entries = [{value: "mine", icon: "share", label: Texts.translate("paletteMyShares")},
                         {value: "import", icon: "download", label: Texts.translate("paletteImportAction")},
                         {value: "refresh", icon: "refresh", label: Texts.translate("paletteRefreshList")}]
        Layers.open("Tessellane.Components/PopupMenu", {parent: button, y: button.height, entries}, choice => {
            if (choice === "mine")
                LoginPrompt.ask(Texts.translate("loginPromptMySharedPalettes"), signedIn => signedIn && page.openMine())
            else if (choice === "import")
                LoginPrompt.ask(Texts.translate("loginPromptMessage"), mayGoOn => mayGoOn && page.openImport(),
                                LoginPrompt.GuestsToo)
            else if (choice === "refresh")
                plaza.palettes.refresh()
        })
    }
    function openImport() {
        Layers.open("Tessellane.Palettes/PaletteImportDialog", {}, id => { if (id) saving.importById(id) })
    }
    function openMine() {
        Router.push("paletteShared", {managerMode: Number(managerMode)}, undefined, palette => {
            if (palette)
                Router.back(palette)
        })
    }

    title: Texts.translate("paletteTitle")
    actions: IconButton {
        icon.name: "more_horiz"
        text: Texts.translate("paletteMenu")
        Accessible.role: Accessible.ButtonMenu
        onClicked: page.showMenu(this)
    }
    breadth: Metrics.Broad
    head: [
        SearchInputField {
            id: search
            width: parent.width
            placeholderText: Texts.translate("paletteSearchHint")
            Accessible.name: placeholderText
            onTextChanged: plaza.search(text)
        },
        PageTabs { width: 180; labels: [Texts.translate("palettePlaza")] }
    ]

    PalettePlaza { id: plaza }
    PaletteSaving {
        id: saving
        onImported: {
            search.clear()
            plaza.palettes.refresh()
        }
    }

    SharedPaletteGrid {
        margin: page.margin
        managerMode: page.managerMode
        list: plaza.palettes
        emptyView: EmptyStateView {
            icon: "palette"
            title: Texts.translate("paletteNoMatching")
        }
    }
}
