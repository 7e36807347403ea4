import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Adds guides to the board, paints them and takes them away.
Column {
    id: page

    required property BeadViewer viewer
    readonly property ViewerDisplay display: viewer.display
    readonly property var guides: display.guides

    spacing: 6

    Repeater {
        model: [true, false]

        TonalButton {
            required property bool modelData

            width: page.width
            icon.name: modelData ? "swap_horiz" : "swap_vert"
            text: Texts.translate(modelData ? "beadViewerAddVerticalGuide" : "beadViewerAddHorizontalGuide")
            onClicked: page.display.addGuide(modelData, (modelData ? page.viewer.pattern.size.width
                                                                   : page.viewer.pattern.size.height) / 2)
        }
    }
    Repeater {
        model: [true, false]

        Column {
            id: list

            required property bool modelData
            readonly property var own: page.guides.filter(guide => guide.isVertical === modelData)

            width: page.width
            topPadding: 8

            SettingTitle {
                width: parent.width
                text: Texts.translate(list.modelData ? "beadViewerVerticalGuideList" : "beadViewerHorizontalGuideList")
            }
            Label {
                width: parent.width
                topPadding: 4
                visible: list.own.length === 0
                text: Texts.translate(list.modelData ? "beadViewerNoVerticalGuides" : "beadViewerNoHorizontalGuides")
                size: 13
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Repeater {
                model: list.own.length // so a row stays while its colour changes

                RowLayout {
                    id: row

                    required property int index
                    readonly property var guide: list.own[index] ?? {value: 0, argb: 0}

                    width: list.width

                    ColorSetting {
                        Layout.fillWidth: true
                        argb: row.guide.argb
                        text: Texts.translate(list.modelData ? "beadViewerVerticalGuideRow" : "beadViewerHorizontalGuideRow",
                                              {value: Math.round(row.guide.value)})
                        mix: () => Layers.open("Tessellane.Tasks/BoardColorDialog", {
                            title: text,
                            initial: row.guide.color,
                            display: page.display,
                            paint: argb => page.display.paintGuide(list.modelData, row.index, argb)
                        })
                    }
                    IconButton {
                        Layout.alignment: Qt.AlignTop
                        icon.name: "delete"
                        iconSize: 20
                        text: Texts.translate("editorDelete")
                        onClicked: page.display.removeGuide(list.modelData, row.index)
                    }
                }
            }
        }
    }
    TextButton {
        anchors.right: parent.right
        visible: page.guides.length > 0
        icon.name: "delete_sweep"
        text: Texts.translate("editorClearAll")
        onClicked: page.display.clearGuides()
    }
}
