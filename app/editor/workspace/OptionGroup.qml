import QtQuick
import Tessellane.Editor

// Options that belong together, and go onto the next line as a whole. It is no Flow, as that keeps room for an
// OptionGroupDivider even where it separates nothing.
Item {
    id: group

    readonly property real gap: 6
    readonly property var shown: Array.from(children).filter(option => option.visible && option.width > 0)
    readonly property real lineWidth: shown.reduce((sum, option) => sum + option.width + gap, -gap)
    // The least that lets two lines hold them all.
    readonly property real widthOnTwoLines: {
        let least = lineWidth
        let upper = -gap
        for (const option of shown) {
            upper += gap + option.width
            least = Math.min(least, Math.max(upper, lineWidth - upper - gap))
        }
        return Math.ceil(least)
    }
    readonly property var places: {
        const places = []
        let x = 0
        let y = 0
        let foot = 0
        let divider = null
        for (const option of shown) {
            if (option instanceof OptionGroupDivider) {
                divider = option
                continue
            }
            const start = x > 0 && divider ? x + divider.width + gap : x
            if (x > 0 && start + option.width > width) {
                x = 0
                y = foot + gap
            } else if (start > x) {
                places.push({option: divider, x, y})
                x = start
            }
            places.push({option, x, y})
            x += option.width + gap
            foot = y + option.height
            divider = null
        }
        return places
    }

    width: Math.max(0, lineWidth)
    implicitHeight: places.reduce((foot, {option, y}) => Math.max(foot, y + option.height), 0)
    Accessible.role: Accessible.Grouping
    onPlacesChanged: {
        for (const option of shown)
            if (option instanceof OptionGroupDivider)
                option.isBetween = places.some(place => place.option === option)
        for (const {option, x, y} of places) {
            option.x = x
            option.y = y
        }
    }
}
