import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// Opens the gallery over a canvas that a pattern is picked for: as a dialog, or in a narrow window as a sheet. Answers
// with a PatternDocument in the beads of that canvas.
Layer {
    id: picker

    required property string canvasBrand
    // Whose patterns are shown, if any.
    property var subject
    readonly property bool isSheet: windowWidth < 720

    title: Texts.translate("motifAtlasTitle")
    x: Math.round((windowWidth - width) / 2)
    y: isSheet ? windowHeight - height : Math.round((windowHeight - height) / 2)
    width: isSheet ? windowWidth : Math.min(1000, windowWidth - 64)
    height: Math.round(isSheet ? 0.92 * windowHeight : Math.min(0.88 * windowHeight, windowHeight - 56))
    barrierColor: "#8C000000"
    exit: null // what is paid for while it fades would reach nobody

    background: Surface {
        radius: 22
        bottomLeftRadius: picker.isSheet ? 0 : -1
        bottomRightRadius: picker.isSheet ? 0 : -1
        color: AppColors.pageBackground
        gradientColors: Theme.isDark ? ["#19132B", "#0B0818"] : []

        StarField { anchors.fill: parent; visible: Theme.isDark }
    }
    contentItem: LayerScope {
        popup: picker

        MotifAtlasPage {
            function open(subject: var) { picker.subject = subject }
            function close() { picker.close() }

            anchors.fill: parent
            visible: !picker.subject
            isInLayer: true
            canvasBrand: picker.canvasBrand
            onPicked: pattern => picker.closeWith(pattern)
        }
        Loader {
            anchors.fill: parent
            focus: active
            active: Boolean(picker.subject)
            sourceComponent: MotifSubjectPage {
                function close() { picker.subject = undefined }

                isInLayer: true
                subject: picker.subject
                canvasBrand: picker.canvasBrand
                onPicked: pattern => picker.closeWith(pattern)
            }
        }
    }
}
