import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// What others may do with an artwork.
Column {
    id: rules

    required property ArtworkForm form

    spacing: 8

    FormSwitch {
        name: "allowBlueprint"
        icon.name: "grid_on"
        text: Texts.translate("publishAllowBlueprint")
        detail: Texts.translate("publishAllowBlueprintHint")
    }
    FormSwitch {
        name: "allowColoring"
        icon.name: "palette"
        text: Texts.translate("publishAllowColoring")
        detail: Texts.translate("publishAllowColoringHint")
    }
    FormSwitch {
        id: downloads
        name: "allowDownload"
        icon.name: "download"
        text: Texts.translate("publishAllowDownload")
        detail: Texts.translate("publishAllowDownloadHint")
    }
    DownloadPriceChoice {
        x: 39
        width: parent.width - 2 * x
        visible: downloads.isOn && !rules.form.isDerived
        form: rules.form
    }
    Label {
        x: 39
        width: parent.width - 2 * x
        visible: downloads.isOn && rules.form.isDerived
        text: Texts.translate("publishRepostFreeHint")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    FormSwitch {
        name: "allowRepost"
        visible: !rules.form.isDerived
        icon.name: "repeat"
        text: Texts.translate("publishAllowRepost")
        detail: Texts.translate("publishAllowRepostHint")
    }
}
