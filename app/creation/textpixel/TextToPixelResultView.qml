import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Creation

// The pattern that the AI has drawn, in the beads of the user.
FocusScope {
    id: view

    required property TextPattern maker
    readonly property var pattern: maker.pattern

    signal taken()

    focus: true

    ScrollingColumn {
        id: content
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        margin: Metrics.margin(width)
        topPadding: 8
        bottomPadding: 24
        spacing: 12

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 8

            Icon { name: "check_circle"; color: AppColors.success }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.translate("textToPixelResultTitle")
                size: 18
                font.weight: 800
            }
        }
        Card {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, Math.max(240, view.height - foot.height - 240)) // shows what it is made of, too
            height: (width - 24) * view.maker.size.height / view.maker.size.width + 24

            CheckerBackground { anchors { fill: parent; margins: 12 } }
            PictureView {
                anchors { fill: parent; margins: 12 }
                image: view.maker.picture
                fit: PictureView.Contain
                smooth: false
            }
        }
        AiContentReportButton {
            anchors.right: parent.right
            picture: view.maker.picture
        }
        Card {
            width: parent.width
            height: facts.height + 28

            Column {
                id: facts
                x: 16
                y: 14
                width: parent.width - 32
                spacing: 8

                component Fact: Label {
                    width: facts.width
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                    elide: Text.ElideRight
                }

                RowLayout {
                    width: Math.min(implicitWidth, parent.width)
                    spacing: 8

                    Label {
                        Layout.fillWidth: true
                        Layout.maximumWidth: Math.ceil(implicitWidth)
                        text: view.pattern.name
                        size: 17
                        font.weight: 800
                        wrapMode: Text.Wrap
                        maximumLineCount: 4
                        elide: Text.ElideRight
                    }
                    StyleTag { text: view.maker.scheme.style }
                }
                Fact {
                    text: Texts.translate("aiConvertSummary", {
                        width: view.pattern.width, height: view.pattern.height,
                        colors: view.maker.colorCount, count: view.maker.beadCount
                    })
                }
                Fact { text: InventoryController.systemName; maximumLineCount: 2 }
                PaletteStripPreview { width: parent.width; colors: view.maker.palette }
            }
        }
    }

    Item {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: 76

        FootGround {}
        RowLayout {
            anchors.centerIn: parent
            width: parent.width - 2 * Metrics.margin(parent.width)
            spacing: 12

            OutlinedButton {
                implicitHeight: 48
                icon.name: "swap_horiz"
                text: Texts.translate("textToPixelChangeScheme")
                onClicked: {
                    const maker = view.maker
                    maker.putAside()
                    maker.start()
                }
            }
            FilledButton {
                Layout.fillWidth: true
                implicitHeight: 48
                focus: true
                textSize: 16
                textWeight: 700
                text: Texts.translate("textToPixelCreateCanvas")
                onClicked: view.taken()
            }
        }
    }
}
