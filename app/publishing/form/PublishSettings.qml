import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// What others may do with the artwork, and where it comes from.
FoldedPart {
    id: settings

    required property PublishForm form
    readonly property string sourceUrl: form.values.sourceUrl
    readonly property string sourceLabel: form.values.sourceLabel

    text: Texts.translate("publishMoreSettings")

    component Heading: SettingTitle { width: parent.width; topPadding: 8 }

    Notice {
        width: parent.width
        visible: settings.form.isDerived && !settings.form.isUpdate
        symbol: "info"
        tone: AppColors.accent
        text: Texts.translate("publishSourceNotice")
    }
    Heading { text: Texts.translate("publishFieldSourceUrl") }
    TonalButton {
        width: Math.min(implicitWidth, parent.width)
        icon.name: settings.sourceUrl ? "link" : "add_link"
        text: settings.sourceLabel || settings.sourceUrl || Texts.translate("publishSourceNotSet")
        onClicked: Layers.open("Tessellane.Publishing/SourceLinkDialog", {
            url: settings.sourceUrl.trim(),
            label: settings.sourceLabel.trim()
        }, source => {
            if (!source)
                return
            settings.form.set("sourceUrl", source.url)
            settings.form.set("sourceLabel", source.label)
        })
    }
    Label {
        width: parent.width
        visible: settings.sourceLabel !== "" && settings.sourceUrl !== ""
        text: settings.sourceUrl
        size: 12
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
    Heading { text: Texts.translate("publishSectionPublishSettings") }
    UsageRule { name: "allowBlueprint" }
    UsageRule { name: "allowColoring" }
    DownloadRule { form: settings.form }
    UsageRule { name: "allowRepost"; visible: !settings.form.isDerived }
    SettingToggleTile {
        name: "isOriginal"
        visible: !settings.form.isDerived
        icon.name: "verified"
        tone: AppColors.success
        text: Texts.translate("publishDeclareOriginal")
        detail: Texts.translate("publishDeclareOriginalHint")
    }
    Heading { text: Texts.translate("publishAdvancedConfig") }
    Label {
        width: parent.width
        text: Texts.translate("publishAdvancedConfigHint")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    SettingToggleTile {
        id: merging
        name: "mergesLayers"
        icon.name: "layers"
        text: Texts.translate("publishMergeLayers")
        detail: Texts.translate("publishMergeLayersHint")
    }
    SettingToggleTile {
        name: "removesOffsets"
        enabled: !merging.isOn
        opacity: enabled ? 1 : 0.5
        icon.name: "center_focus_strong"
        text: Texts.translate("publishRemoveOffset")
        detail: Texts.translate("publishRemoveOffsetHint")
    }
}
