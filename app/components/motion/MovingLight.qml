import QtQuick

// A rounded box with a band of light that runs from `from` to `to`, shares of the width that may lie outside.
// Drawn as one gradient, because nothing can clip a moving band to round corners without shaders.
Rectangle {
    id: box

    property real from
    property real to
    property color edgeColor: Qt.alpha(middleColor, 0)
    property color middleColor
    readonly property real middle: (from + to) / 2

    function inside(share: real): real { return Math.max(0, Math.min(1, share)) }

    function lightAt(share: real): color {
        const strength = inside(1 - Math.abs(share - middle) / (to - middle))
        const mix = (edge, centre) => edge + (centre - edge) * strength
        return Qt.rgba(mix(edgeColor.r, middleColor.r), mix(edgeColor.g, middleColor.g),
                       mix(edgeColor.b, middleColor.b), mix(edgeColor.a, middleColor.a))
    }

    component Stop: GradientStop {
        property real share

        position: box.inside(share)
        color: box.lightAt(box.inside(share))
    }
    gradient: Gradient {
        orientation: Gradient.Horizontal
        Stop { share: 0 }
        Stop { share: box.from }
        Stop { share: box.middle }
        Stop { share: box.to }
        Stop { share: 1 }
    }
}
