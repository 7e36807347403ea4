import QtQuick
import Tessellane.Components

// Shows pictures over the whole window, to look at them closely. A press on a picture hides what lies over it.
Layer {
    id: viewer

    // Each {url, title, asUser}, of which the last two may be missing.
    required property var pictures
    property int index: 0
    property real minimumZoom: 1
    property real maximumZoom: 4
    // Its cells stay sharp squares, on the ground that patterns have, and the words stand beside it.
    property bool isPattern: false

    property bool showsBars: true
    property bool isOnOtherGround: false
    readonly property bool isOnLight: isPattern !== isOnOtherGround
    // Of the words in the bars, which have a dark shade behind them unless they lie beside a pattern.
    readonly property color inkColor: isPattern && isOnLight ? "#332B25" : "white"
    readonly property bool hasSeveral: pictures.length > 1
    readonly property int mostPixels: Math.max(800, Math.min(2 * windowWidth * Screen.devicePixelRatio, 2400))

    function canTurn(step: int): bool { return index + step >= 0 && index + step < pictures.length }
    function turn(step: int): bool {
        if (!canTurn(step))
            return false
        index += step
        zoom.reset()
        return true
    }

    width: windowWidth
    height: windowHeight
    title: pictures[index].title || (hasSeveral ? "" : Texts.translate("imagePreviewTitle"))
    barrierColor: "transparent"

    component Pill: LabelledButton {
        implicitHeight: 42
        horizontalPadding: 18
        fillColor: "#80000000"
        frameColor: "#80FFFFFF"
        inkColor: "white"
    }
    component BackPill: Pill {
        icon.name: "arrow_back"
        text: Texts.translate("commonBack")
        onClicked: viewer.close()
    }
    component Turner: IconButton {
        required property int step

        anchors.verticalCenter: parent?.verticalCenter
        implicitWidth: 48
        implicitHeight: 48
        visible: viewer.showsBars && viewer.canTurn(step)
        fillColor: "#80000000"
        inkColor: "white"
        onClicked: viewer.turn(step)
    }
    component Fading: Item {
        property bool shown: viewer.showsBars

        width: parent.width
        visible: opacity > 0
        opacity: shown ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Motion.quick } }
    }
    component Bar: Fading {
        property alias start: shade.gradientStart
        property alias end: shade.gradientEnd

        Surface {
            id: shade
            anchors.fill: parent
            visible: !viewer.isPattern
            gradientColors: ["#B3000000", "#00000000"]
        }
    }

    contentItem: LayerScope {
        popup: viewer
        Keys.forwardTo: [zoom]

        Rectangle {
            anchors.fill: parent
            color: !viewer.isOnLight ? "black" : viewer.isPattern ? AppColors.patternBackground : "white"
            Behavior on color { ColorAnimation { duration: Motion.quick } }
        }
        ZoomView {
            id: zoom

            anchors.fill: parent
            minimumZoom: viewer.minimumZoom
            maximumZoom: viewer.maximumZoom
            text: viewer.title
            Keys.onLeftPressed: event => event.accepted = zoom.enlargement === 1 && viewer.turn(-1)
            Keys.onRightPressed: event => event.accepted = zoom.enlargement === 1 && viewer.turn(1)
            Keys.onSpacePressed: viewer.showsBars = !viewer.showsBars
            onDropped: moved => {
                if (enlargement === 1 && Math.abs(moved) > 80)
                    viewer.turn(moved < 0 ? 1 : -1)
            }

            NetworkImageView {
                x: viewer.isPattern ? 16 : 0
                y: viewer.isPattern ? top.height : 0
                width: parent.width - 2 * x
                height: parent.height - y - (viewer.isPattern ? bottom.height : 0)
                address: viewer.pictures[viewer.index].url
                asUser: viewer.pictures[viewer.index].asUser ?? false
                fit: PictureView.Contain
                smooth: !viewer.isPattern
                plays: true
                decodeWidth: viewer.mostPixels
                hasGround: false
                loadingIndicatorSize: 40
                loadingIndicatorColor: viewer.isOnLight ? "#B3000000" : "#B3FFFFFF"
                errorView: Icon {
                    name: "broken_image"
                    size: 64
                    color: viewer.isOnLight ? "#80000000" : "#80FFFFFF"
                }
            }
            TapHandler { onTapped: viewer.showsBars = !viewer.showsBars }
        }

        Bar {
            id: top
            height: viewer.isPattern ? 62 : 90
            start: "0,0"
            end: "0,1"

            BackPill { x: 12; y: 10 }
            Column {
                anchors { left: parent.left; right: parent.right; leftMargin: 124; rightMargin: 124 }
                y: 31 - height / 2
                spacing: 2

                Label {
                    width: parent.width
                    visible: text !== ""
                    text: viewer.title
                    size: 16
                    font.weight: 500
                    color: viewer.inkColor
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    maximumLineCount: 1
                }
                Label {
                    width: parent.width
                    visible: viewer.hasSeveral
                    text: (viewer.index + 1) + "/" + viewer.pictures.length
                    size: 13
                    color: Qt.alpha(viewer.inkColor, 0.85)
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
        Bar {
            id: bottom
            anchors.bottom: parent.bottom
            height: hint.height + (viewer.isPattern ? 28 : 56)
            start: "0,1"
            end: "0,0"

            Row {
                id: hint
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 }
                spacing: 8

                Icon { name: "info"; outlined: true; size: 16; color: Qt.alpha(viewer.inkColor, 0.85) }
                Label {
                    width: Math.min(implicitWidth, viewer.width - 56)
                    text: Texts.translate("imagePreviewHideHint")
                    size: 13
                    color: Qt.alpha(viewer.inkColor, 0.85)
                    wrapMode: Text.Wrap
                }
            }
        }
        Turner { x: 16; step: -1; icon.name: "chevron_left"; text: Texts.translate("imagePreviewBefore") }
        Turner {
            x: viewer.width - width - 16
            step: 1
            icon.name: "chevron_right"
            text: Texts.translate("imagePreviewNext")
        }

        Fading {
            height: 66
            shown: !viewer.showsBars

            BackPill { x: 12; y: 12 }
            Pill {
                anchors.horizontalCenter: parent.horizontalCenter
                y: 12
                textSize: 12
                icon.name: "contrast"
                text: Texts.translate("imagePreviewToggleBackgroundHint")
                onClicked: viewer.isOnOtherGround = !viewer.isOnOtherGround
            }
        }
    }
}
