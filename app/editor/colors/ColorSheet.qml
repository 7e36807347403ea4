import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// All colours, with a keypad to search them and a mode to put them in order. Answers with the colour that the user
// picks, which the document then has. The user can pull the sheet up to the top of the window.
Layer {
    id: sheet

    required property Drawing drawing
    // Marked among the colours.
    property var current: Tools.paint
    property bool isManaging: false
    property bool hasKeypad: false

    readonly property real lowHeight: Math.min(windowHeight, Math.max(0.48 * windowHeight, 340))
    property bool isHigh: false
    // How far the user has pulled the sheet up from its place.
    property real pull: 0

    function settleAt(isHigh: bool) {
        const before = height
        sheet.isHigh = isHigh
        pull = before - (isHigh ? windowHeight : lowHeight)
        settle.start()
    }
    function search(text: string) {
        ColorFilter.query = text.toUpperCase()
    }
    function addOwnColor() {
        Layers.open("Tessellane.Editor/OwnColorDialog",
                    {initial: current.color, palette: drawing.colors},
                    entry => { if (entry) closeWith(offered.addOwn(entry)) })
    }
    function manage(isManaging: bool) {
        offered.selectNone()
        sheet.isManaging = isManaging
    }

    scheme: WorkspaceColors
    barrierColor: "#61000000" // the picture stays in sight
    x: (windowWidth - width) / 2
    y: windowHeight - height
    width: Math.min(620, windowWidth)
    height: Math.round(Math.max(0, Math.min((isHigh ? windowHeight : lowHeight) + pull, windowHeight)))

    component Slide: NumberAnimation {
        target: sheet
        property: "pull"
        duration: Motion.calm
        easing: Motion.easeOutCubic
    }
    enter: Transition { Slide { from: -sheet.lowHeight; to: 0 } }
    exit: Transition { Slide { to: -sheet.height } }
    Slide { id: settle; to: 0 }

    OfferedColors { id: offered; drawing: sheet.drawing; query: ColorFilter.query }

    contentItem: FocusScope {
        focus: true
        clip: true
        Accessible.role: Accessible.Dialog
        Accessible.name: sheet.title
        // Whoever has a keyboard can just write.
        Keys.onPressed: event => {
            if (event.key === Qt.Key_Backspace)
                sheet.search(offered.query.slice(0, -1))
            else if (/^[^\s\x00-\x1f\x7f]+$/.test(event.text) && !(event.modifiers & ~Qt.ShiftModifier & ~Qt.KeypadModifier))
                sheet.search(offered.query + event.text)
            else
                event.accepted = false
        }

        Surface {
            anchors.fill: parent
            color: sheet.scheme.cardBackground
            topLeftRadius: 16
            topRightRadius: 16
        }
        ColumnLayout {
            width: parent.width
            height: Math.max(parent.height, 200)
            spacing: 0

            BareButton {
                id: handle

                Layout.fillWidth: true
                implicitHeight: 20
                scheme: sheet.scheme
                focusGap: -2 // it fills the width, so a ring around it would be cut
                focusRadius: 14
                text: Texts.translate(sheet.isHigh ? "editorSmallerSheet" : "editorLargerSheet")
                onClicked: sheet.settleAt(!sheet.isHigh)

                contentItem: Item {
                    Rectangle {
                        anchors.centerIn: parent
                        width: 38
                        height: 4
                        radius: 2
                        color: "#4DFFFFFF"
                    }
                }
                DragHandler {
                    target: null
                    xAxis.enabled: false
                    onActiveTranslationChanged: if (active) sheet.pull = -activeTranslation.y
                    onActiveChanged: {
                        if (active)
                            settle.stop()
                        else if (sheet.height < 0.6 * sheet.lowHeight)
                            sheet.close()
                        else
                            sheet.settleAt(sheet.height > (sheet.lowHeight + sheet.windowHeight) / 2)
                    }
                }
            }
            ColorSheetHeader {
                Layout.fillWidth: true
                Layout.leftMargin: 14
                Layout.rightMargin: 10
                title: sheet.title
                colors: offered
                isManaging: sheet.isManaging
                onManagingWanted: wanted => sheet.manage(wanted)
                onOwnColorWanted: sheet.addOwnColor()
            }
            OtherBeadsNote {
                Layout.alignment: Qt.AlignRight
                Layout.rightMargin: 10
                Layout.topMargin: 6
                scheme: sheet.scheme
                color: WorkspaceColors.inkOf(scheme.danger)
                visible: isNeeded && !sheet.isManaging
                onClicked: sheet.close()
            }
            Divider { Layout.fillWidth: true; Layout.topMargin: 6; color: WorkspaceColors.line }
            ColorSearchBar {
                Layout.fillWidth: true
                Layout.margins: 10
                Layout.bottomMargin: 0
                query: offered.query
                isOpen: sheet.hasKeypad
                onPressed: sheet.hasKeypad = !sheet.hasKeypad
                onCleared: sheet.search("")
            }
            RowLayout {
                spacing: 0

                ColorGrid {
                    id: grid

                    readonly property int columns: Math.ceil((width - leftMargin) / 68)

                    Layout.fillWidth: true
                    Layout.fillHeight: true
                    leftMargin: 9
                    topMargin: 9
                    bottomMargin: sheet.isManaging ? 88 : 14
                    cellWidth: Math.floor((width - 2 * leftMargin) / columns)
                    cellHeight: 68
                    colors: offered
                    current: sheet.current
                    canMove: !sheet.isManaging
                    inkColor: sheet.scheme.textSecondary
                    onPicked: index => {
                        if (sheet.isManaging)
                            offered.toggle(index)
                        else
                            sheet.closeWith(offered.take(index))
                    }

                    delegate: RoundColorCell {
                        required property bool selected

                        width: grid.cellWidth
                        height: grid.cellHeight
                        canBeMarked: sheet.isManaging
                        isMarked: selected
                    }

                    Surface {
                        parent: grid
                        anchors { right: parent.right; bottom: parent.bottom; margins: 16 }
                        visible: sheet.isManaging
                        width: moveButton.width
                        height: moveButton.height
                        radius: height / 2
                        color: WorkspaceColors.depth
                        shadows: Shadow { color: sheet.scheme.cardShadow; y: 2; blur: 6 }

                        FilledButton {
                            id: moveButton
                            scheme: sheet.scheme
                            enabled: offered.selectedCount > 0
                            icon.name: "vertical_align_top"
                            text: Texts.translate("editorMoveSelectedToTop")
                            onClicked: {
                                offered.moveSelectedToTop()
                                grid.positionViewAtBeginning()
                            }
                        }
                    }
                }
                ColorKeypad {
                    Layout.fillHeight: true
                    Layout.margins: visible ? 10 : 0
                    Layout.leftMargin: 0
                    visible: sheet.hasKeypad
                    query: offered.query
                    onQueryEdited: query => sheet.search(query)
                    onClosed: sheet.hasKeypad = false
                }
            }
        }
    }
}
