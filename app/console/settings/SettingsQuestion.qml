import Tessellane.Components
import Tessellane.Console

// Asks before settings of the service change.
ChangeQuestion {
    // Of all SettingRows.
    required property var rows
    property bool endsSessions: false

    function rowOf(key: string): var { return rows.find(row => row.key === key) }

    title: Texts.translate("adminConfigChangeTitle")
    danger: endsSessions ? Texts.translate("adminSecretEndsSessions") : ""
    labelOf: key => SettingLooks.labelOf(rowOf(key))
    textOf: (key, value) => SettingLooks.textOf(rowOf(key), value)
}
