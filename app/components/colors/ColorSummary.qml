import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The colour as it was, as it is now and in numbers. A press shows or hides the fields for these.
ChoiceRow {
    id: summary

    required property MixedColor mixed
    required property color before
    required property bool isOpen

    horizontalPadding: 10
    verticalPadding: 8
    radius: 10
    fill: AppColors.panelBackground
    text: "#" + mixed.hex

    contentItem: RowLayout {
        spacing: 12

        CheckerBackground {
            implicitWidth: 56
            implicitHeight: 32
            radius: 6
            cellSize: 6

            Surface {
                width: parent.width / 2
                height: parent.height
                topLeftRadius: 6
                bottomLeftRadius: 6
                color: summary.before
            }
            Surface {
                x: parent.width / 2
                width: parent.width / 2
                height: parent.height
                topRightRadius: 6
                bottomRightRadius: 6
                color: summary.mixed.color
            }
        }
        ColumnLayout {
            spacing: 2

            Label { text: summary.text; font.weight: 800 }
            Label {
                Layout.fillWidth: true
                text: {
                    const [red, green, blue, alpha] = summary.mixed.channels
                    return `R:${red}  G:${green}  B:${blue}  A:${alpha}`
                }
                size: 11
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        Icon { name: summary.isOpen ? "expand_less" : "expand_more"; size: 20; color: AppColors.textSecondary }
    }
}
