import QtQuick
import Tessellane.Components
import Tessellane.Settings

Column {
    id: rows

    // Some of the SettingsEntries.
    property alias entries: repeater.model
    // Of their symbols, in turn.
    property var tones: [AppColors.accent]

    signal chosen(entry: var)

    Repeater {
        id: repeater

        SettingsRow {
            required property var modelData
            required property int index

            width: rows.width
            entry: modelData
            tone: rows.tones[index % rows.tones.length]
            onClicked: rows.chosen(entry)
        }
    }
}
