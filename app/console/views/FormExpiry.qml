import QtQuick
import Tessellane.Components
import Tessellane.Console

// Until when something holds, in a Form: the end of a day as the server wants it, such as "2030-05-01 23:59:59", or
// nothing. A text that is no date stays as it is.
DayField {
    id: field

    required property string name
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }
    readonly property string written: entry.value ?? ""
    readonly property date moment: ReviewLooks.momentOf(written)

    width: parent?.width ?? 0
    day: isNaN(moment) ? undefined : moment
    isEmpty: written === ""
    text: isEmpty ? hint : day ? PlainTimes.day(day) : written
    range: {
        const today = new Date()
        return {first: new Date(today.getFullYear(), today.getMonth(), today.getDate()),
                last: new Date(today.getFullYear() + 10, 0, 1)}
    }
    onChosen: chosen => entry.set(Qt.formatDate(chosen, "yyyy-MM-dd") + " 23:59:59")
    onCleared: entry.set("")
}
