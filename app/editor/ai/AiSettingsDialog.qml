import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// How the AI draws. Nothing changes before the user has confirmed it.
AiDialog {
    id: dialog

    property var draft: ({})
    property bool showsMore: false

    readonly property var presets: [
        {id: "default", label: "voziruroPresetDefault", style: {}},
        {id: "character", label: "voziruroPresetCharacter",
         style: {outline: "selective outline", shading: "medium shading", detail: "medium detail", view: "side"}},
        {id: "scene", label: "voziruroPresetScene",
         style: {outline: "lineless", shading: "detailed shading", detail: "highly detailed"}},
        {id: "icon", label: "voziruroPresetIcon",
         style: {outline: "single color black outline", shading: "flat shading", detail: "low detail"}},
        {id: "sticker", label: "voziruroPresetSticker",
         style: {outline: "single color outline", shading: "basic shading", detail: "medium detail"}},
        {id: "retro", label: "voziruroPresetRetro",
         style: {outline: "single color black outline", shading: "flat shading", detail: "low detail", view: "side"}}
    ]
    readonly property var aspects: [
        {name: "outline", label: "voziruroStyleOutline", words: [
            {value: "single color black outline", label: "voziruroOutlineBlack"},
            {value: "single color outline", label: "voziruroOutlineSingle"},
            {value: "selective outline", label: "voziruroOutlineSelective"},
            {value: "lineless", label: "voziruroOutlineNone"}]},
        {name: "shading", label: "voziruroStyleShading", words: [
            {value: "flat shading", label: "voziruroShadingFlat"},
            {value: "basic shading", label: "voziruroShadingBasic"},
            {value: "medium shading", label: "voziruroShadingMedium"},
            {value: "detailed shading", label: "voziruroShadingDetailed"},
            {value: "highly detailed shading", label: "voziruroShadingHighlyDetailed"}]},
        {name: "detail", label: "voziruroStyleDetail", words: [
            {value: "low detail", label: "voziruroDetailLow"},
            {value: "medium detail", label: "voziruroDetailMedium"},
            {value: "highly detailed", label: "voziruroDetailHigh"}]},
        {name: "view", label: "voziruroStyleView", words: [
            {value: "side", label: "voziruroViewSide"},
            {value: "low top-down", label: "voziruroViewLowTop"},
            {value: "high top-down", label: "voziruroViewHighTop"}]}
    ]

    function change(values: var) { draft = Object.assign({}, draft, values) }
    function likenessOf(strength: int): string {
        const key = strength === 0 ? "voziruroPreserveFree"
            : strength <= 300 ? "voziruroPreserveComposition" : "voziruroPreserveClose"
        return Texts.translate(key, {n: strength})
    }

    symbol: "tune"
    heading: Texts.translate("voziruroConfigTitle")
    defaultAction: done
    actions: AiPrimaryButton {
        id: done
        implicitWidth: dialog.width - 48
        text: Texts.translate("voziruroDone")
        onClicked: {
            AiSettings.take(dialog.draft)
            dialog.close()
        }
    }
    Component.onCompleted: {
        const {style, presetId, noBackground, textGuidanceScale, imageGuidanceScale, initImageStrength} = AiSettings.present
        const {outline, shading, detail, view} = style
        const words = [outline, shading, detail, view]
        const preset = presets.find(({style}) => aspects.every(({name}, i) => (style[name] || "") === (words[i] || "")))
        draft = {style: {outline, shading, detail, view}, presetId: presetId || (preset?.id ?? ""), noBackground,
                 textGuidanceScale, imageGuidanceScale, initImageStrength}
    }

    Label {
        width: parent.width
        text: Texts.translate("voziruroConfigDesc")
        size: 13
        color: AiColors.textSecondary
        wrapMode: Text.Wrap
    }
    Flow {
        width: parent.width
        spacing: 8

        Repeater {
            model: dialog.presets

            AiChoiceChip {
                required property var modelData

                text: Texts.translate(modelData.label)
                selected: dialog.draft.presetId === modelData.id
                onClicked: dialog.change({presetId: modelData.id, style: modelData.style})
            }
        }
    }
    AiSecondaryButton {
        icon.name: dialog.showsMore ? "expand_less" : "expand_more"
        text: Texts.translate("voziruroAdvancedOptions")
        Accessible.checkable: true
        Accessible.checked: dialog.showsMore
        onClicked: dialog.showsMore = !dialog.showsMore
    }
    Repeater {
        model: dialog.showsMore ? dialog.aspects : []

        RowLayout {
            id: aspect

            required property var modelData

            width: parent?.width ?? 0
            spacing: 8

            Label {
                Layout.preferredWidth: 84
                text: Texts.translate(aspect.modelData.label)
                size: 13
                color: AiColors.textSecondary
                wrapMode: Text.Wrap
            }
            SelectField {
                id: select
                Layout.fillWidth: true
                implicitHeight: 40
                options: aspect.modelData.words.map(({value, label}) => ({value, label: Texts.translate(label)}))
                current: dialog.draft.style?.[aspect.modelData.name]
                hint: Texts.translate("voziruroDefaultNoOverride")
                Accessible.role: Accessible.ComboBox
                Accessible.name: Texts.translate(aspect.modelData.label)
                Accessible.description: text
                onChosen: word => dialog.change({
                    presetId: "",
                    style: Object.assign({}, dialog.draft.style, {[aspect.modelData.name]: word})
                })

                inkColor: current ? AiColors.text : AiColors.textSecondary
                arrowColor: AiColors.textSecondary
                focusColor: AiColors.accentText
                background: FieldFrame {
                    color: AiColors.control
                    borderColor: select.hovered ? AiColors.textSecondary : AiColors.border
                }
            }
        }
    }
    AiSliderRow {
        width: parent.width
        visible: dialog.showsMore
        title: Texts.translate("voziruroGuidanceLabel")
        from: 1
        to: 20
        value: dialog.draft.textGuidanceScale ?? 8
        onMoved: value => dialog.change({textGuidanceScale: value})
    }
    AiSwitchRow {
        width: parent.width
        text: Texts.translate("voziruroNoBackground")
        isOn: dialog.draft.noBackground ?? false
        onClicked: dialog.change({noBackground: !isOn})
    }
    AiSectionHeader {
        width: parent.width
        symbol: "image"
        text: Texts.translate("voziruroImageParamsSection")
    }
    AiSliderRow {
        width: parent.width
        title: Texts.translate("voziruroPixelateStrength")
        from: 1
        to: 20
        value: dialog.draft.imageGuidanceScale ?? 8
        onMoved: value => dialog.change({imageGuidanceScale: value})
    }
    AiSliderRow {
        width: parent.width
        title: Texts.translate("voziruroPreserveOriginal")
        from: 0
        to: 999
        value: dialog.draft.initImageStrength ?? 0
        valueText: dialog.likenessOf(Math.round(value))
        onMoved: value => dialog.change({initImageStrength: value})
    }
}
