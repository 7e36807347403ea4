pragma Singleton
import QtQuick

QtObject {
    // Clocks differ, but nothing was published tomorrow.
    function day(time: date): string { return Qt.formatDate(new Date(Math.min(time, new Date())), "yyyy-MM-dd") }
}
