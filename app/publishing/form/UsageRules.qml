import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// What others may do with an artwork.
Column {
    id: rules

    required property ArtworkEntries form

    spacing: 8

    OptionRow {
        isSwitch: true
        icon.name: "grid_on"
        text: Texts.translate("publishAllowBlueprint")
        detail: Texts.translate("publishAllowBlueprintHint")
        isOn: rules.form.allowsBlueprint
        onClicked: rules.form.allowsBlueprint = !isOn
    }
    OptionRow {
        isSwitch: true
        icon.name: "palette"
        text: Texts.translate("publishAllowColoring")
        detail: Texts.translate("publishAllowColoringHint")
        isOn: rules.form.allowsColoring
        onClicked: rules.form.allowsColoring = !isOn
    }
    OptionRow {
        isSwitch: true
        icon.name: "download"
        text: Texts.translate("publishAllowDownload")
        detail: Texts.translate("publishAllowDownloadHint")
        isOn: rules.form.allowsDownload
        onClicked: rules.form.allowsDownload = !isOn
    }
    DownloadPrice {
        x: 39
        width: parent.width - 2 * x
        visible: rules.form.allowsDownload && !rules.form.isDerived
        form: rules.form
    }
    Label {
        x: 39
        width: parent.width - 2 * x
        visible: rules.form.allowsDownload && rules.form.isDerived
        text: Texts.translate("publishRepostFreeHint")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    OptionRow {
        isSwitch: true
        visible: !rules.form.isDerived
        icon.name: "repeat"
        text: Texts.translate("publishAllowRepost")
        detail: Texts.translate("publishAllowRepostHint")
        isOn: rules.form.allowsRepost
        onClicked: rules.form.allowsRepost = !isOn
    }
}
