import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Tells and lets the user choose which layer the AI changes.
AiChoiceChip {
    id: chip

    required property AiWorkspace workspace
    readonly property string layerId: workspace.sourceLayerId
    readonly property var source: workspace.layers.find(layer => layer.value === layerId)

    implicitWidth: Math.min(implicitContentWidth, 160)
    symbol: "layers"
    text: !layerId ? Texts.translate("voziruroLayerAll") : source?.label ?? Texts.translate("voziruroLayerInvalid")
    selected: Boolean(source)
    Accessible.role: Accessible.ComboBox
    Accessible.name: Texts.translate("voziruroPickSourceLayer")
    Accessible.description: text
    onClicked: Layers.open("Tessellane.Components/ActionMenu", {
        parent: chip,
        scheme,
        above: true,
        title: Accessible.name,
        cancelColor: AiColors.accentText,
        entries: [{value: "", icon: "layers", label: Texts.translate("voziruroAllLayersMerged")}, ...workspace.layers]
                     .map(entry => Object.assign({checked: entry.value === layerId}, entry))
    }, value => { if (value !== undefined) workspace.sourceLayerId = value })
}
