pragma Singleton
import QtQuick

// How the ground of the numbers around a pattern sheet can alternate.
QtObject {
    readonly property var all: [
        {value: "none", label: "blueprintStaggerOff"},
        {value: "perCell", label: "blueprintStaggerPerCell"},
        {value: "every5", label: "blueprintStaggerEvery5"},
        {value: "every10", label: "blueprintStaggerEvery10"}
    ]

    function labelOf(stagger: string): string {
        return all.find(({value}) => value === stagger).label
    }
}
