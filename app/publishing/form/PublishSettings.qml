import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// What others may do with the artwork, and where it comes from.
Column {
    id: settings

    required property PublishForm form
    property bool isOpen: form.priceFault !== ""

    spacing: 8

    OutlinedButton {
        width: parent.width
        icon.name: settings.isOpen ? "expand_less" : "tune"
        text: Texts.translate("publishMoreSettings")
        Accessible.checkable: true
        Accessible.checked: settings.isOpen
        onClicked: settings.isOpen = !settings.isOpen
    }
    Loader {
        width: parent.width
        active: settings.isOpen
        visible: active
        sourceComponent: Column {
            spacing: 8

            Notice {
                width: parent.width
                visible: settings.form.isDerived && !settings.form.isUpdate
                symbol: "info"
                tone: AppColors.accent
                text: Texts.translate("publishSourceNotice")
            }
            SettingTitle {
                width: parent.width
                topPadding: 8
                text: Texts.translate("publishFieldSourceUrl")
            }
            TonalButton {
                width: Math.min(implicitWidth, parent.width)
                icon.name: settings.form.sourceUrl ? "link" : "add_link"
                text: settings.form.sourceLabel || settings.form.sourceUrl || Texts.translate("publishSourceNotSet")
                onClicked: Layers.open("Tessellane.Publishing/SourceLinkDialog", {
                    url: settings.form.sourceUrl.trim(),
                    label: settings.form.sourceLabel.trim()
                }, source => {
                    if (!source)
                        return
                    settings.form.sourceUrl = source.url
                    settings.form.sourceLabel = source.label
                })
            }
            SettingTitle {
                width: parent.width
                topPadding: 8
                text: Texts.translate("publishSectionPublishSettings")
            }
            OptionRow {
                isSwitch: true
                icon.name: "grid_on"
                text: Texts.translate("publishAllowBlueprint")
                detail: Texts.translate("publishAllowBlueprintHint")
                isOn: settings.form.allowsBlueprint
                onClicked: settings.form.allowsBlueprint = !isOn
            }
            OptionRow {
                isSwitch: true
                icon.name: "palette"
                text: Texts.translate("publishAllowColoring")
                detail: Texts.translate("publishAllowColoringHint")
                isOn: settings.form.allowsColoring
                onClicked: settings.form.allowsColoring = !isOn
            }
            OptionRow {
                isSwitch: true
                icon.name: "download"
                text: Texts.translate("publishAllowDownload")
                detail: Texts.translate("publishAllowDownloadHint")
                isOn: settings.form.allowsDownload
                onClicked: settings.form.allowsDownload = !isOn
            }
            DownloadPrice {
                x: 39
                width: parent.width - 2 * x
                visible: settings.form.allowsDownload && !settings.form.isDerived
                form: settings.form
            }
            Label {
                x: 39
                width: parent.width - 2 * x
                visible: settings.form.allowsDownload && settings.form.isDerived
                text: Texts.translate("publishRepostFreeHint")
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            OptionRow {
                isSwitch: true
                visible: !settings.form.isDerived
                icon.name: "repeat"
                text: Texts.translate("publishAllowRepost")
                detail: Texts.translate("publishAllowRepostHint")
                isOn: settings.form.allowsRepost
                onClicked: settings.form.allowsRepost = !isOn
            }
            OptionRow {
                isSwitch: true
                visible: !settings.form.isDerived
                icon.name: "verified"
                text: Texts.translate("publishDeclareOriginal")
                detail: Texts.translate("publishDeclareOriginalHint")
                isOn: settings.form.isOriginal
                onClicked: settings.form.isOriginal = !isOn
            }
            SettingTitle {
                width: parent.width
                topPadding: 8
                text: Texts.translate("publishAdvancedConfig")
            }
            OptionRow {
                isSwitch: true
                icon.name: "layers"
                text: Texts.translate("publishMergeLayers")
                detail: Texts.translate("publishMergeLayersHint")
                isOn: settings.form.mergesLayers
                onClicked: settings.form.mergesLayers = !isOn
            }
            OptionRow {
                isSwitch: true
                enabled: !settings.form.mergesLayers
                opacity: enabled ? 1 : 0.5
                icon.name: "center_focus_strong"
                text: Texts.translate("publishRemoveOffset")
                detail: Texts.translate("publishRemoveOffsetHint")
                isOn: settings.form.removesOffsets
                onClicked: settings.form.removesOffsets = !isOn
            }
        }
    }
}
