pragma Singleton
import QtQuick

// The days of the calendar, each as the moment in which it begins.
QtObject {
    function after(day: date, days: int): date {
        const start = new Date(day.getFullYear(), day.getMonth(), day.getDate() + days)
        // Where summer time begins at midnight, that day begins an hour later.
        return start.getHours() === 0 ? start : new Date(start.getTime() + 60 * 60 * 1000)
    }
}
