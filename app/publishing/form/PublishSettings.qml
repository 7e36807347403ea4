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
            Label {
                width: parent.width
                visible: settings.form.sourceLabel !== "" && settings.form.sourceUrl !== ""
                text: settings.form.sourceUrl
                size: 12
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
            SettingTitle {
                width: parent.width
                topPadding: 8
                text: Texts.translate("publishSectionPublishSettings")
            }
            UsageRules { width: parent.width; form: settings.form }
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
