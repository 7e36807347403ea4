import QtQuick
import Tessellane.Components
import Tessellane.Exports

// How thick lines of a pattern sheet are.
SettingSlider {
    required property PatternExport work
    // Its name in the settings of the sheet.
    required property string setting

    width: parent.width
    from: 0.5
    to: 3
    stepSize: 0.25
    value: work.sheet[setting]
    valueText: value.toFixed(1) + "×"
    onMoved: value => work.changeSheet({[setting]: value})
}
