import QtQuick
import Tessellane.Components
import Tessellane.Console

// A day with its time in a Form, written as the server wants it, such as "2030-05-01 18:30:00", or nothing.
DayField {
    id: field

    required property string name
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }
    readonly property string written: entry.value ?? ""

    width: parent?.width ?? 0
    day: written ? ReviewLooks.momentOf(written) : undefined
    text: written.slice(0, 16) || hint
    hint: Texts.translate("adminPickDateTimeOptional")
    range: ({first: new Date(2020, 0, 1), last: new Date(2100, 0, 1), asksTime: true})
    onChosen: moment => entry.set(Qt.formatDateTime(moment, "yyyy-MM-dd HH:mm:00"))
    onCleared: entry.set("")
}
