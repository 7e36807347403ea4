import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Shows a pattern beside the pegboard, to be built one colour after the other: that of a bead task, of a work in the
// community, or else one of the library.
FocusScope {
    id: page

    property string taskId
    property var artworkId
    // The PatternDocument of such a work, once it is here.
    property var document
    property string docId
    property bool isFull: false
    readonly property alias viewer: viewer
    readonly property alias work: work
    readonly property bool isReady: viewer.state === BeadViewer.Ready
    // Most patterns are there at once: then nothing flickers before them.
    property bool isSlow: false
    readonly property bool hasBars: !isFull && (isSlow || viewer.state !== BeadViewer.Loading)
    readonly property bool isInFront: enabled && Qt.application.state === Qt.ApplicationActive
                                      && ![Window.Hidden, Window.Minimized].includes(Window.visibility)
    readonly property bool isLibrary: !taskId && !document && artworkId === undefined
    readonly property alias title: bar.title

    function pick() {
        Layers.open("Tessellane.Tasks/DocumentPickerSheet",
                    {titleKey: "beadViewerSelectDocument", currentId: viewer.documentId},
                    id => { if (id && id !== viewer.documentId) viewer.chooseDocument(id) })
    }
    function openColors() { Layers.open("Tessellane.Tasks/PatternColorsSheet", {viewer, work}) }
    function finish() {
        Layers.confirm({title: Texts.translate("beadViewerComplete"), message: Texts.translate("beadTaskFinishConfirm"),
                        confirmLabel: Texts.translate("beadViewerComplete")}, () => work.finish())
    }
    function showPhoto(task: var) {
        Router.push("homeworkSubmit",
                    {artworkId: task.sourceArtworkCloudId, title: task.sourceArtworkName, taskId: task.id})
    }
    function offerPhoto(task: var) {
        if (task.sourceArtworkCloudId)
            Layers.confirm({title: Texts.translate("beadTaskHomeworkTitle"),
                            message: Texts.translate("beadTaskHomeworkMessage", {name: task.sourceArtworkName}),
                            confirmLabel: Texts.translate("beadTaskHomeworkAction"),
                            cancelLabel: Texts.translate("beadTaskHomeworkLater")}, () => showPhoto(task))
    }

    // With full hands one hits only large keys, or those of a remote control.
    readonly property var keys: new Map([
        [Qt.Key_Right, () => viewer.stepColor(1)],
        [Qt.Key_Down, () => viewer.stepColor(1)],
        [Qt.Key_PageDown, () => viewer.stepColor(1)],
        [Qt.Key_Left, () => viewer.stepColor(-1)],
        [Qt.Key_Up, () => viewer.stepColor(-1)],
        [Qt.Key_PageUp, () => viewer.stepColor(-1)],
        [Qt.Key_Space, () => work.setDone(viewer.selected?.key ?? "", true)],
        [Qt.Key_Return, () => work.setDone(viewer.selected?.key ?? "", true)],
        [Qt.Key_Enter, () => work.setDone(viewer.selected?.key ?? "", true)],
        [Qt.Key_Backspace, () => work.setDone(viewer.selected?.key ?? "", false)],
        [Qt.Key_Plus, () => board.item.zoom(1.2)],
        [Qt.Key_Equal, () => board.item.zoom(1.2)],
        [Qt.Key_Minus, () => board.item.zoom(1 / 1.2)],
        [Qt.Key_0, () => viewer.showWhole()],
        [Qt.Key_F11, () => page.isFull = !page.isFull]
    ])

    focus: true
    Keys.onShortcutOverride: event => event.accepted = isFull && event.matches(StandardKey.Back)
    Keys.onPressed: event => {
        const isPlain = !(event.modifiers & ~Qt.KeypadModifier)
        const action = isReady && isPlain && keys.get(event.key)
        event.accepted = Boolean(action) || isFull && (event.key === Qt.Key_Escape || event.matches(StandardKey.Back))
        if (action)
            action()
        else if (event.accepted) // one way back leads out of full screen only
            isFull = false
    }
    Component.onCompleted: taskId ? viewer.openTask(taskId) : document ? viewer.openPattern(document)
                                  : isLibrary ? viewer.openLibrary(docId) : viewer.openArtwork(artworkId)

    BeadViewer {
        id: viewer
        onChoiceWanted: page.pick()
    }
    UserPresence {
        id: user
        patience: 2 * 60 * 60 * 1000 // placing beads needs neither keys nor pointer for long, but not for a whole night
    }
    TaskInHand {
        id: work
        taskId: page.taskId
        isSeen: page.isReady && page.isInFront && user.isHere
        onFinished: {
            viewer.selectColor("")
            page.offerPhoto(task)
        }
    }

    Rectangle { anchors.fill: parent; color: AppColors.pageBackground }
    Column {
        id: head
        width: parent.width
        visible: page.hasBars

        PageBar {
            id: bar
            width: parent.width
            title: viewer.name || Texts.translate(page.isLibrary ? "beadViewerSelectProject" : "beadViewerTitle")
            actions: [
                IconButton {
                    visible: page.isLibrary && [BeadViewer.Ready, BeadViewer.Failed].includes(viewer.state)
                    focusPolicy: Qt.TabFocus
                    icon.name: "folder_open"
                    text: Texts.translate("beadViewerSelectProject")
                    onClicked: page.pick()
                },
                IconButton {
                    visible: page.isReady
                    focusPolicy: Qt.TabFocus
                    icon.name: "fullscreen"
                    text: Texts.translate("beadViewerFullscreen")
                    onClicked: page.isFull = true
                },
                IconButton {
                    visible: page.isReady
                    focusPolicy: Qt.TabFocus
                    icon.name: "fit_screen"
                    text: Texts.translate("beadViewerResetView")
                    onClicked: viewer.showWhole()
                },
                IconButton {
                    visible: page.isReady
                    focusPolicy: Qt.TabFocus
                    icon.name: "tune"
                    text: Texts.translate("beadViewerMenuAndSettings")
                    onClicked: Layers.open("Tessellane.Tasks/ViewerSettingsDialog", {viewer})
                }
            ]
            onBack: Router.back()
        }
        ViewerStatusBar {
            width: parent.width
            visible: page.isReady
            viewer: viewer
            work: work
            onFinishWanted: page.finish()
        }
    }
    Loader {
        id: board
        anchors { fill: parent; topMargin: page.isFull ? 0 : head.height; bottomMargin: page.isFull ? 0 : foot.height }
        focus: true
        sourceComponent: page.isReady ? boardArea : viewer.state === BeadViewer.Loading ? loading
                         : viewer.state === BeadViewer.Failed ? failed : message
    }
    ColorBar {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: page.isReady ? implicitHeight : 0
        visible: page.isReady && !page.isFull
        viewer: viewer
        work: work
        onSheetWanted: page.openColors()
    }
    IconButton {
        anchors { right: parent.right; top: parent.top; rightMargin: 12; topMargin: 10 }
        visible: page.isFull
        implicitWidth: 48
        implicitHeight: 48
        focusPolicy: Qt.TabFocus
        fillColor: Qt.alpha(AppColors.cardBackground, 0.92)
        frameColor: AppColors.border
        icon.name: "fullscreen_exit"
        text: Texts.translate("beadViewerExitFullscreen")
        onClicked: page.isFull = false
    }
    Loader {
        id: switcher
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 12 }
        width: Math.min(parent.width - 24, 440)
        active: page.isFull && viewer.colors.length > 0
        sourceComponent: ColorSwitcher {
            viewer: page.viewer
            work: page.work
            onSheetWanted: page.openColors()
        }
    }

    Component {
        id: boardArea

        BoardArea {
            focus: true
            viewer: page.viewer
            doneKeys: work.task?.status === "done" ? [] : work.doneKeys // what is finished shows as it is
            footInset: page.isFull ? page.height - switcher.y : 0
        }
    }
    Component {
        id: loading

        Item {
            ProgressRing { anchors.centerIn: parent; visible: page.isSlow; size: 32 }
            Timer {
                running: true
                interval: 500
                onTriggered: page.isSlow = true
            }
        }
    }
    Component {
        id: message

        Item {
            EmptyStateView {
                readonly property bool hasNone: viewer.state === BeadViewer.NoDocuments

                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                icon: "menu_book"
                title: Texts.translate(hasNone ? "beadViewerNoDocuments" : "beadViewerSelectDocumentToView")
                actionText: Texts.translate(hasNone ? "createCanvasTitle" : "beadViewerSelectProject")
                onAction: hasNone ? Router.replace("createCanvas") : page.pick()
            }
        }
    }
    Component {
        id: failed

        Item {
            LoadFailedView {
                anchors.centerIn: parent
                width: Math.min(parent.width - 48, 420)
                failure: viewer.failure
                onRetry: viewer.retry()
            }
        }
    }
}
