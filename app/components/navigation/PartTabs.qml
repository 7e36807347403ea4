import QtQuick
import Tessellane.Components

// Shows only a part of the works, and tells how many each part has.
Row {
    id: tabs

    // Each has a value and the key of its label.
    required property var parts
    // By the values of the parts.
    property var counts
    property string current

    signal chosen(part: string)

    spacing: 8

    Repeater {
        model: tabs.parts

        ChoiceChip {
            required property var modelData
            readonly property var count: tabs.counts?.[modelData.value]

            text: Texts.translate(modelData.label) + (count === undefined ? "" : " " + count)
            selected: tabs.current === modelData.value
            onClicked: tabs.chosen(modelData.value)
        }
    }
}
