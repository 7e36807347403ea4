pragma Singleton
import QtQuick

// What can be read on a bead colour.
QtObject {
    function on(color: color): color {
        return 0.299 * color.r + 0.587 * color.g + 0.114 * color.b > 0.6 ? "#DD000000" : "white"
    }
}
