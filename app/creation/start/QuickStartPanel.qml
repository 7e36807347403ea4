import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Creation

// Offers what a pattern can begin with besides an empty canvas.
Flow {
    id: panel

    function tellItComesLater() { Layers.showToast(Texts.translate("createCanvasComesLater")) }
    function tellItNeedsAccount() {
        LoginPrompt.ask(Texts.translate("loginPromptMessage"), signedIn => { if (signedIn) tellItComesLater() },
                        LoginPrompt.GuestsToo)
    }

    function chooseConversion() {
        Layers.open("Tessellane.Creation/ConversionModeSheet", {}, mode => {
            if (mode === "fast")
                start.pickPhoto()
            else if (mode === "pro")
                tellItNeedsAccount()
        })
    }

    spacing: 10

    QuickStart {
        id: start
        onPhotoPicked: input => Router.pushView("Tessellane.Creation/ImageToPixelCropPage", {input},
                                                pattern => { if (pattern) start.openNew(pattern) })
    }

    component Tile: OptionCard {
        width: panel.width < 440 ? panel.width : (panel.width - panel.spacing) / 2
    }

    Tile {
        icon.name: "photo_filter"
        color: AppColors.accent
        text: Texts.translate("homeToolImageToPixel")
        description: Texts.translate("homeToolImageToPixelSubtitle")
        onClicked: panel.chooseConversion()
    }
    Tile {
        icon.name: "folder_open"
        color: AppColors.warning
        text: Texts.translate("homeActionOpenFile")
        description: Texts.translate("homeActionOpenFileSubtitle")
        onClicked: start.openProjectFile()
    }
    Tile {
        icon.name: "grid_on"
        color: AppColors.success
        text: Texts.translate("chartExtractEntryTitle")
        description: Texts.translate("chartExtractEntrySubtitle")
        onClicked: panel.tellItNeedsAccount()
    }
    Tile {
        icon.name: "brush"
        color: AppColors.danger
        text: Texts.translate("textToPixelEntryTitle")
        description: Texts.translate("textToPixelInputLabel")
        onClicked: panel.tellItNeedsAccount()
    }
    Tile {
        width: panel.width
        icon.name: "collections"
        color: AppColors.accentStrong
        text: Texts.translate("motifAtlasTitle")
        description: Texts.translate("motifAtlasSubtitle")
        onClicked: panel.tellItComesLater()
    }
}
