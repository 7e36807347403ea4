import QtQuick
import Tessellane.Settings

Column {
    id: rows

    // Some of the SettingsEntries.
    property alias entries: repeater.model

    signal chosen(entry: var)

    Repeater {
        id: repeater

        SettingsRow {
            required property var modelData

            width: rows.width
            entry: modelData
            onClicked: rows.chosen(entry)
        }
    }
}
