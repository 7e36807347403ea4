import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// How the AI draws. Nothing changes before the user has confirmed it.
BottomSheet {
    id: sheet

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

    scheme: AiColors
    title: Texts.translate("voziruroConfigTitle")
    subtitle: Texts.translate("voziruroConfigDesc")
    symbol: "tune"
    hasCloseButton: true
    contentSpacing: 16
    defaultAction: done
    footer: AiPrimaryButton {
        id: done
        Layout.fillWidth: true
        text: Texts.translate("voziruroDone")
        onClicked: {
            AiSettings.take(sheet.draft)
            sheet.close()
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

    AiSectionHeader { width: parent.width; symbol: "brush"; text: Texts.translate("voziruroStyleSection") }
    Flow {
        width: parent.width
        spacing: 8

        Repeater {
            model: sheet.presets

            AiChoiceChip {
                required property var modelData

                text: Texts.translate(modelData.label)
                selected: sheet.draft.presetId === modelData.id
                onClicked: sheet.change({presetId: modelData.id, style: modelData.style})
            }
        }
    }
    AiSecondaryButton {
        icon.name: sheet.showsMore ? "expand_less" : "expand_more"
        text: Texts.translate("voziruroAdvancedOptions")
        Accessible.checkable: true
        Accessible.checked: sheet.showsMore
        onClicked: sheet.showsMore = !sheet.showsMore
    }
    Repeater {
        model: sheet.showsMore ? sheet.aspects : []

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
                scheme: sheet.scheme
                Layout.fillWidth: true
                implicitHeight: 40
                options: aspect.modelData.words.map(({value, label}) => ({value, label: Texts.translate(label)}))
                current: sheet.draft.style?.[aspect.modelData.name]
                hint: Texts.translate("voziruroDefaultNoOverride")
                Accessible.role: Accessible.ComboBox
                Accessible.name: Texts.translate(aspect.modelData.label)
                Accessible.description: text
                onChosen: word => sheet.change({
                    presetId: "",
                    style: Object.assign({}, sheet.draft.style, {[aspect.modelData.name]: word})
                })
            }
        }
    }
    AiSliderRow {
        width: parent.width
        visible: sheet.showsMore
        title: Texts.translate("voziruroGuidanceLabel")
        from: 1
        to: 20
        value: sheet.draft.textGuidanceScale ?? 8
        onMoved: value => sheet.change({textGuidanceScale: value})
    }
    AiSwitchRow {
        width: parent.width
        visible: sheet.showsMore
        text: Texts.translate("voziruroNoBackground")
        isOn: sheet.draft.noBackground ?? false
        onClicked: sheet.change({noBackground: !isOn})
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
        value: sheet.draft.imageGuidanceScale ?? 8
        onMoved: value => sheet.change({imageGuidanceScale: value})
    }
    AiSliderRow {
        width: parent.width
        title: Texts.translate("voziruroPreserveOriginal")
        from: 0
        to: 999
        value: sheet.draft.initImageStrength ?? 0
        valueText: sheet.likenessOf(Math.round(value))
        onMoved: value => sheet.change({initImageStrength: value})
    }
}
