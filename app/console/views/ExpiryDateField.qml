import QtQuick
import Tessellane.Components
import Tessellane.Console

// Until when something holds: the end of a day, written as the server wants it. A text that is no date stays as it is.
DayField {
    id: field

    // Such as "2030-05-01 23:59:59", or empty.
    property string value
    readonly property date written: ReviewLooks.momentOf(value)

    signal edited(value: string)

    day: isNaN(written) ? undefined : written
    isEmpty: value === ""
    text: isEmpty ? hint : day ? PlainTimes.day(day) : value
    range: {
        const today = new Date()
        return {first: new Date(today.getFullYear(), today.getMonth(), today.getDate()),
                last: new Date(today.getFullYear() + 10, 0, 1)}
    }
    onChosen: chosen => edited(Qt.formatDate(chosen, "yyyy-MM-dd") + " 23:59:59")
    onCleared: edited("")
}
