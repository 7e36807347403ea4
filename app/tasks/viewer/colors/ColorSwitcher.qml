import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Tasks

// Floats over the board in full screen: the present colour, the way to its neighbours, and whether it is placed.
Surface {
    id: switcher

    required property BeadViewer viewer
    required property TaskInHand work
    readonly property var bead: viewer.selected

    signal sheetWanted()

    implicitHeight: 64
    radius: 20
    color: Qt.alpha(AppColors.cardBackground, 0.96)
    borderWidth: 1
    borderColor: AppColors.border
    shadows: Shadow { color: AppColors.cardShadow; y: 4; blur: 16 }

    component Step: IconButton {
        required property int step

        implicitWidth: 52
        implicitHeight: 52
        iconSize: 32
        visible: switcher.viewer.colors.length > 1
        focusPolicy: Qt.TabFocus
        icon.name: step < 0 ? "chevron_left" : "chevron_right"
        text: Texts.translate(step < 0 ? "beadViewerPreviousColor" : "beadViewerNextColor")
        onClicked: switcher.viewer.stepColor(step)
    }

    RowLayout {
        anchors { fill: parent; margins: 6 }
        spacing: 4

        Step { step: -1 }
        BareButton {
            Layout.fillWidth: true
            Layout.fillHeight: true
            focusPolicy: Qt.TabFocus
            focusRadius: 14
            text: switcher.bead ? `${switcher.bead.code} ×${switcher.bead.count}` : Texts.translate("beadViewerFullColor")
            onClicked: switcher.sheetWanted()

            contentItem: RowLayout {
                spacing: 10

                Icon {
                    visible: !switcher.bead
                    name: "palette"
                    size: 28
                }
                Rectangle {
                    visible: Boolean(switcher.bead)
                    implicitWidth: 36
                    implicitHeight: 36
                    radius: 18
                    color: switcher.bead?.hex ?? "transparent"
                    border { width: 1; color: AppColors.border }

                    DoneMark {
                        anchors { right: parent.right; top: parent.top; margins: -3 }
                        visible: switcher.work.doneKeys.includes(switcher.bead?.key)
                    }
                }
                Label {
                    Layout.fillWidth: true
                    text: switcher.bead?.code ?? Texts.translate("beadViewerFullColor")
                    size: 18
                    font.weight: 700
                    elide: Text.ElideRight
                    shrinks: true
                }
                Label {
                    visible: Boolean(switcher.bead)
                    text: `×${switcher.bead?.count ?? 0}`
                    color: AppColors.textSecondary
                }
                Icon { name: "unfold_more"; size: 20; color: AppColors.textSecondary }
            }
        }
        Step { step: 1 }
        DoneButton {
            visible: enabled
            work: switcher.work
            bead: switcher.bead
        }
    }
}
