import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Where the reference picture lies on the canvas, and how faint it is.
Item {
    id: view

    required property size canvas
    readonly property var reference: ReferenceImageStore.state
    // It may reach beyond the canvas.
    readonly property real marginX: Math.max(8, canvas.width / 2)
    readonly property real marginY: Math.max(8, canvas.height / 2)

    component Measure: ReferenceSlider {
        required property string field

        width: parent.width
        height: 28
        valueText: value.toFixed(1)
        value: view.reference[field]
        onMoved: value => ReferenceImageStore.change({[field]: value})
    }

    Item {
        id: preview
        width: parent.width
        height: Math.max(60, Math.min(0.42 * parent.height, 110))

        FittedReferencePicture { anchors.fill: parent; visible: view.reference.visible }
        Label {
            anchors.centerIn: parent
            visible: !view.reference.visible
            text: Texts.translate("refImageHidden")
            size: 12
            color: WorkspaceColors.textSecondary
        }
        OptionIconButton {
            anchors { right: parent.right; bottom: parent.bottom; margins: 4 }
            implicitWidth: 28
            implicitHeight: 28
            fillColor: scheme.cardBackground
            icon.name: view.reference.visible ? "visibility" : "visibility_off"
            text: Texts.translate(view.reference.visible ? "editorHideRefImages" : "editorShowRefImages")
            color: view.reference.visible ? scheme.accent : scheme.textSecondary
            onClicked: ReferenceImageStore.change({visible: !view.reference.visible})
        }
    }
    ScrollingColumn {
        anchors { fill: parent; topMargin: preview.height; bottomMargin: 16 }
        margin: 8

        Label {
            width: parent.width
            text: Texts.translate("refImageCanvasModeHint")
            size: 11
            color: WorkspaceColors.textSecondary
            wrapMode: Text.Wrap
            horizontalAlignment: Text.AlignHCenter
        }
        ReferenceOpacity { width: parent.width }
        Measure { title: "X"; field: "canvasOffsetX"; from: -view.marginX; to: view.canvas.width + view.marginX }
        Measure { title: "Y"; field: "canvasOffsetY"; from: -view.marginY; to: view.canvas.height + view.marginY }
        Measure {
            title: Texts.translate("refImageWidth")
            field: "canvasWidth"
            from: 2
            to: view.canvas.width + view.marginX
        }
        Measure {
            title: Texts.translate("refImageHeight")
            field: "canvasHeight"
            from: 2
            to: view.canvas.height + view.marginY
        }
    }
}
