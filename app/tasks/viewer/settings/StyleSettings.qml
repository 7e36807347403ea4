import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// The colours and lines of the board.
Column {
    id: page

    required property ViewerDisplay display
    readonly property var settings: display.settings.inTheme(Theme.isDark)

    spacing: 10

    component Spot: BareButton {
        id: spot

        default property alias content: face.data
        property alias color: face.color
        property bool isChosen: false

        focusRadius: 17

        contentItem: Surface {
            id: face
            implicitWidth: 28
            implicitHeight: 28
            radius: 14
            borderWidth: spot.isChosen ? 2.5 : 1
            borderColor: spot.isChosen ? AppColors.accent : AppColors.border
        }
    }
    component ColorChoice: Column {
        id: choice

        required property var presets
        required property string text
        required property real argb

        signal chosen(argb: real)

        width: parent.width
        spacing: 6

        MixedColor { id: present; argb: choice.argb }

        SettingTitle { width: parent.width; text: choice.text }
        Flow {
            width: parent.width
            spacing: 3

            Repeater {
                model: choice.presets

                Spot {
                    id: preset

                    required property string modelData
                    readonly property real value: 0xFF000000 + parseInt(modelData.slice(1), 16)

                    text: modelData
                    isChosen: value === choice.argb
                    color: modelData
                    Accessible.role: Accessible.RadioButton
                    Accessible.checkable: true
                    Accessible.checked: isChosen
                    onClicked: choice.chosen(value)

                    Icon {
                        anchors.centerIn: parent
                        visible: preset.isChosen
                        name: "check"
                        size: 16
                        color: Ink.on(preset.color)
                    }
                }
            }
            Spot {
                text: Texts.translate("beadViewerCustomColor")
                onClicked: Layers.open("Tessellane.Tasks/BoardColorDialog", {
                    title: choice.text,
                    initial: present.color,
                    display: page.display,
                    paint: argb => choice.chosen(argb)
                })

                Arc {
                    anchors { fill: parent; margins: 2 }
                    thickness: width / 2
                    colors: ["#FF4444", "#FFFF00", "#44FF44", "#00FFFF", "#4444FF", "#FF00FF", "#FF4444"]
                }
                Icon {
                    anchors.centerIn: parent
                    name: "colorize"
                    size: 16
                    color: "white"
                    style: Text.Outline
                    styleColor: "#99000000"
                }
            }
        }
    }

    ColorChoice {
        text: Texts.translate("beadViewerBoardBackgroundColor")
        presets: ["#F8FAFC", "#FFFFFF", "#F5F3FF", "#FFFBEB", "#F0FDF4", "#FFF1F2", "#ECFDF5", "#F0F9FF", "#FDF4FF",
                  "#1E293B", "#334155"]
        argb: page.settings.canvasBackgroundColor
        onChosen: argb => page.display.change({canvasBackgroundColor: argb, isBackgroundChosen: true})
    }
    ColorChoice {
        text: Texts.translate("beadViewerGridBorderColor")
        presets: ["#D7DBE2", "#CBD5E1", "#A8B1C0", "#94A3B8"]
        argb: page.settings.gridColor
        onChosen: argb => page.display.change({gridColor: argb, majorGridColor: argb % 0x1000000 + 0xFF000000})
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate("beadViewerBorderThickness")
        from: 0.6
        to: 2
        stepSize: 0.1
        value: page.settings.gridStrokeWidth
        valueText: value.toFixed(1)
        onMoved: value => page.display.change({gridStrokeWidth: value, majorGridStrokeWidth: Math.max(value + 0.2, 1)})
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate("beadViewerGrayscaleStrength")
        from: 0.75
        to: 1
        stepSize: 0.0125
        value: page.settings.grayscaleStrength
        valueText: `${(100 * value).toFixed(1)}%`
        onMoved: value => page.display.change({grayscaleStrength: value})
    }
}
