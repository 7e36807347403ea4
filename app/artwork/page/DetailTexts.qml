pragma Singleton
import QtQuick
import Tessellane.Components

QtObject {
    // Clocks differ, but nothing was published tomorrow.
    function day(time: date): string { return PlainTimes.day(new Date(Math.min(time, new Date()))) }
}
