import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// A published work, coloured by numbers.
FocusScope {
    id: page

    required property var artworkId
    // Begins a new game of a finished picture.
    property bool again: false
    readonly property alias game: game
    readonly property string title: game.record.title || Texts.translate("coloringTitle")
    readonly property bool isReady: game.state === ColoringGame.Ready
    readonly property bool isInFront: enabled && Qt.application.state === Qt.ApplicationActive
                                      && ![Window.Hidden, Window.Minimized].includes(Window.visibility)

    function showPicture() {
        if (enabled)
            Router.replace("coloringCompletion", {artworkId})
    }
    function congratulate() {
        if (!enabled)
            return
        const isChallenge = game.hasChallenge()
        Layers.open("Tessellane.Coloring/ColoringReportDialog",
                    {seconds: game.record.durationSeconds, isChallenge}, isWanted => {
                        if (isChallenge && isWanted !== undefined) // else his picture asks again
                            game.endChallenge(isWanted)
                        showPicture()
                    })
    }

    focus: true
    Keys.onPressed: event => {
        const step = event.key === Qt.Key_PageDown ? 1 : event.key === Qt.Key_PageUp ? -1 : 0
        event.accepted = isReady && step !== 0
        if (event.accepted)
            game.selectedPlace = (game.selectedPlace + step + game.colors.length) % game.colors.length
    }
    Component.onCompleted: game.open(artworkId, again)

    ColoringGame {
        id: game
        isSeen: page.isInFront && user.isHere
        // The program may have ended before the player could say whether his time shall be told.
        onWasFinished: hasChallenge() ? page.congratulate() : page.showPicture()
        onFinished: lastLook.start()
    }
    UserPresence {
        id: user
        patience: 2 * 60 * 1000
    }
    Timer {
        id: lastLook
        interval: 500
        onTriggered: page.congratulate()
    }

    component FloatingButton: IconButton {
        y: 8
        color: "white"
        fillColor: "#B3000000"
        radius: 10
        focusPolicy: Qt.TabFocus // a click leaves the keys with the board
    }

    Rectangle { anchors.fill: parent; color: AppColors.pageBackground }
    Loader {
        anchors { fill: parent; bottomMargin: panel.height }
        focus: true
        sourceComponent: page.isReady ? board : game.state === ColoringGame.Failed ? failure : loading
    }
    FloatingButton {
        x: 12
        icon.name: "arrow_back"
        text: Texts.translate("commonBack")
        onClicked: Router.back()
    }
    FloatingButton {
        anchors { right: parent.right; rightMargin: 12 }
        visible: page.isReady
        icon.name: "filter_center_focus"
        text: Texts.translate("beadViewerResetView")
        onClicked: page.fitted()
    }
    ColoringPanel {
        id: panel
        anchors.bottom: parent.bottom
        width: parent.width
        height: page.isReady ? implicitHeight : 0
        visible: page.isReady
        game: page.game
    }

    signal fitted()

    Component {
        id: board

        ColoringBoard {
            id: canvas

            // What a screen reader tells of the marked cell.
            function textOf(cell) {
                const number = page.game.numberAt(cell)
                const isFilled = page.game.progress > 0 && page.game.isFilled(cell) // asks again after each bead
                const key = number === 0 ? "coloringCellWithoutColor"
                          : isFilled ? "coloringCellFilled" : "coloringCellToFill"
                return Texts.translate(key, {number, column: cell.x + 1, row: cell.y + 1})
            }

            game: page.game
            isDark: Theme.isDark
            focus: true
            activeFocusOnTab: true
            Accessible.role: Accessible.Canvas
            Accessible.name: activeFocus && hoveredCell ? textOf(hoveredCell) : page.game.record.title
            Accessible.description: Texts.translate("coloringKeys")
            Accessible.focusable: true
            Speech.text: Accessible.name

            Connections {
                target: page.game
                function onSelectedChanged() {
                    if (canvas.activeFocus)
                        canvas.Speech.say(Texts.translate("coloringColorInHand", {number: page.game.selectedPlace + 1}))
                }
            }
            Connections {
                target: page
                function onFitted() { fitToView() }
            }
        }
    }
    Component {
        id: loading

        Item { ProgressRing { anchors.centerIn: parent; size: 32 } }
    }
    Component {
        id: failure

        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: game.failure
                onRetry: game.open(page.artworkId, page.again)
            }
        }
    }
}
