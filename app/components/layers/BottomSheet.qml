import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A panel at the bottom edge, for any content, that the user can drag down to close it.
Layer {
    id: sheet

    default property alias content: body.content
    property alias contentSpacing: body.spacing
    property alias contentEnabled: body.enabled
    // In place of the content: something that scrolls by itself, such as a long list.
    property alias list: room.data
    // Stays above the content when that scrolls.
    property alias header: head.data
    // Stays below the content in the same way.
    property alias footer: foot.data
    property real maximumWidth: 620
    // The part of the window's height that the sheet may take.
    property real maximumShare: 0.82
    // It is as high as its content. Once the user may be about to press something, it still grows but does not shrink.
    property real leastHeight: 0
    property bool hasCloseButton: false
    // Stands below the title.
    property string subtitle
    // A short remark at the end of the title's line.
    property string remark
    // Stands before the title.
    property url picture
    property string symbol
    property real radius: 22
    // How far the sheet hangs below its place.
    property real drop: 0

    // Between these parts of the window's height the user can drag it. Usually he can only drag it away.
    property real lowestShare: 1
    property real highestShare: 0
    // Where he has dragged it to, if he has.
    property real draggedShare: 0
    property real heightBefore: 0

    function dragTo(wanted: real) {
        const least = Math.min(lowestShare * windowHeight, heightBefore)
        const most = Math.max(highestShare * windowHeight, heightBefore)
        if (least < most)
            draggedShare = Math.max(least, Math.min(wanted, most)) / windowHeight
        drop = Math.max(0, least - wanted)
    }

    function settle() {
        leastHeight = 0
        settling.restart()
    }
    function keepHeight() {
        if (leastHeight > 0)
            leastHeight = height
    }

    x: (windowWidth - width) / 2
    y: windowHeight - height
    width: Math.min(maximumWidth, windowWidth)
    height: Math.round(draggedShare > 0 ? draggedShare * windowHeight
                       : Math.min(Math.max(leastHeight, column.implicitHeight), windowHeight * maximumShare))
    onAboutToShow: settle()
    onWidthChanged: settle()

    component Slide: NumberAnimation {
        property: "drop"
        duration: Motion.calm
        easing: Motion.easeOutCubic
    }
    enter: Transition { Slide { target: sheet; from: sheet.height; to: 0 } }
    exit: Transition { Slide { target: sheet; to: sheet.height } }

    contentItem: LayerScope {
        popup: sheet
        transform: Translate { y: sheet.drop }

        DragHandler {
            enabled: sheet.dismissible
            target: null
            xAxis.enabled: false
            onActiveTranslationChanged: if (active) sheet.dragTo(sheet.heightBefore - activeTranslation.y)
            onActiveChanged: {
                if (active) {
                    sheet.heightBefore = sheet.height
                    return
                }
                const isLeft = sheet.drop > sheet.height / 4
                if (isLeft)
                    sheet.leave()
                if (!isLeft || sheet.loss)
                    back.start()
            }
        }
        Slide { id: back; target: sheet; to: 0 }
        Timer { id: settling; interval: 500; onTriggered: sheet.leastHeight = sheet.height }

        Surface {
            anchors.fill: parent
            color: sheet.scheme.cardBackground
            topLeftRadius: sheet.radius
            topRightRadius: sheet.radius
        }
        ColumnLayout {
            id: column
            anchors.fill: parent
            spacing: 0
            onImplicitHeightChanged: Qt.callLater(sheet.keepHeight)

            SheetHandle {
                Layout.alignment: Qt.AlignHCenter
                Layout.topMargin: 10
                Layout.bottomMargin: 10
                scheme: sheet.scheme
            }
            RowLayout {
                Layout.margins: 20
                Layout.topMargin: 4
                visible: sheet.title !== ""
                spacing: 12

                Image {
                    Layout.preferredWidth: 64
                    Layout.preferredHeight: 64
                    Layout.topMargin: -10
                    Layout.bottomMargin: -10
                    visible: source.toString() !== ""
                    source: sheet.picture
                    fillMode: Image.PreserveAspectFit
                    mipmap: true
                }
                IconBadge {
                    Layout.alignment: Qt.AlignTop
                    visible: symbol !== ""
                    implicitWidth: 36
                    implicitHeight: 36
                    symbol: sheet.symbol
                    tone: sheet.scheme.accent
                }
                ColumnLayout {
                    spacing: 4

                    Label {
                        Layout.fillWidth: true
                        text: sheet.title
                        size: 17
                        font.weight: 800
                        color: sheet.scheme.textPrimary
                        wrapMode: Text.Wrap
                    }
                    Label {
                        Layout.fillWidth: true
                        visible: text !== ""
                        text: sheet.subtitle
                        size: 13
                        color: sheet.scheme.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
                ToneLabel { visible: text !== ""; text: sheet.remark }
                IconButton {
                    Layout.margins: -8
                    visible: sheet.hasCloseButton
                    scheme: sheet.scheme
                    icon.name: "close"
                    text: Texts.translate("commonClose")
                    onClicked: sheet.leave()
                }
            }
            ColumnLayout {
                id: head
                Layout.fillHeight: false // with nothing visible in it, it would
                Layout.margins: 20
                Layout.topMargin: 0
                visible: children.length > 0
            }
            Item {
                id: room
                implicitHeight: children[0]?.contentHeight + (children[0]?.bottomMargin ?? 0) || 0
                Layout.fillWidth: true
                Layout.fillHeight: true
                visible: children.length > 0
            }
            ScrollingColumn {
                id: body
                visible: !room.visible
                Layout.fillWidth: true
                Layout.fillHeight: true
                Layout.bottomMargin: 20
                margin: 20
            }
            ColumnLayout {
                id: foot
                Layout.fillHeight: false
                Layout.margins: 20
                Layout.topMargin: 0
                visible: children.length > 0
            }
        }
    }
}
