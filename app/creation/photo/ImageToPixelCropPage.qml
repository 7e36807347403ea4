import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

// Lets the user frame a photo that is to become a pattern. Closes with the pattern, or with nothing.
Page {
    id: page

    // An ImageToPixelInput.
    required property var input
    // The next page works with it as well, and may be there for longer than this one.
    readonly property PhotoPattern photo: maker.createObject(null)
    // Width by height of the pattern; 0 is the shape of the photo.
    property real shape: 1
    // Leads the view, whose shape follows from it.
    property bool isTurned: false
    readonly property real imageRatio: isTurned ? 1 / photo.imageRatio : photo.imageRatio
    // A photo that has the shape of the pattern loses nothing.
    readonly property bool fits: !shape || Math.abs(Math.log(shape / imageRatio)) < 0.02

    function turn() {
        isTurned = !isTurned
        view.turn()
    }
    function goOn() {
        photo.convert(view.frame)
        Router.pushView("Tessellane.Creation/ImageToPixelPreviewPage", {photo},
                        pattern => { if (pattern) Router.back(pattern) })
    }

    title: Texts.translate("imageToPixelCropTitle")
    actions: FilledButton {
        text: Texts.translate("imageToPixelNext")
        textWeight: 700
        enabled: page.photo.isOpen
        onClicked: page.goOn()
    }
    Component.onCompleted: photo.open(input)

    Component { id: maker; PhotoPattern {} }
    Binding { target: page.photo; property: "ratio"; value: page.shape || page.imageRatio }
    // The pattern is there already when the user goes on.
    Timer {
        id: pause
        interval: 150
        onTriggered: if (page.enabled) page.photo.convert(view.frame)
    }

    CropView {
        id: view
        anchors { top: parent.top; bottom: settings.top; left: parent.left; right: parent.right }
        focus: true
        visible: page.photo.isOpen
        image: page.photo.image
        aspectRatio: page.photo.ratio
        initialSize: page.fits ? 1 : 0.82
        color: AppColors.pageBackground
        outsideColor: "#8C000000"
        onFrameChanged: if (page.photo.isOpen) pause.restart()
    }
    ProgressRing {
        anchors.centerIn: view
        visible: page.photo.opening.running
        size: 32
    }
    EmptyStateView {
        anchors.centerIn: view
        width: Math.min(320, parent.width - 48)
        visible: page.photo.opening.failure !== ""
        icon: "broken_image"
        title: visible ? Texts.translate(page.photo.opening.failure) : ""
        actionText: Texts.translate("commonBack")
        onAction: Router.back()
    }

    component Tool: IconButton { Layout.margins: -4; iconSize: 20 }

    ScrollingColumn {
        id: settings
        anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, 960)
        height: Math.min(implicitHeight, 0.3 * page.height)
        visible: page.photo.opening.failure === ""
        margin: 12
        bottomPadding: 16

        GridLayout {
            width: parent.width
            columns: width < 640 ? 1 : 2
            columnSpacing: 32
            rowSpacing: 4

            component Group: ColumnLayout {
                Layout.alignment: Qt.AlignTop
                Layout.preferredWidth: 1
                Layout.fillWidth: true
                spacing: 4
            }

            Group {
                RowLayout {
                    spacing: 8

                    SettingTitle { text: Texts.translate("imageToPixelBoardSize") }
                    Label {
                        Layout.fillWidth: true
                        text: Texts.translate("imageToPixelEstimatedBeads",
                                              {count: page.photo.size.width * page.photo.size.height})
                        color: AppColors.textSecondary
                        horizontalAlignment: Text.AlignRight
                        elide: Text.ElideRight
                    }
                    Tool {
                        icon.name: "tune"
                        text: Texts.translate("extractorAdvancedSettings")
                        onClicked: Layers.open("Tessellane.Creation/FineSettingsSheet", {photo: page.photo})
                    }
                }
                BoardSizeChoice {
                    Layout.fillWidth: true
                    current: page.photo.settings.boardSize
                    onChosen: boardSize => page.photo.change({boardSize})
                }
            }
            Group {
                RowLayout {
                    spacing: 8

                    SettingTitle { Layout.fillWidth: true; text: Texts.translate("imageToPixelAspectRatio") }
                    Tool {
                        icon.name: "flip"
                        text: Texts.translate("imageToPixelFlip")
                        onClicked: view.flip()
                    }
                    Tool {
                        icon.name: "rotate_right"
                        text: Texts.translate("imageToPixelRotate")
                        onClicked: page.turn()
                    }
                }
                ChoiceChips {
                    Layout.fillWidth: true
                    options: [
                        {value: 1, label: "1:1"},
                        {value: 4 / 3, label: "4:3"},
                        {value: 3 / 4, label: "3:4"},
                        {value: 16 / 9, label: "16:9"},
                        {value: 9 / 16, label: "9:16"},
                        {value: 0, label: Texts.translate("imageToPixelAspectOriginal")}
                    ]
                    current: page.shape
                    onChosen: shape => page.shape = shape
                }
            }
        }
    }
}
