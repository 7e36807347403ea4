import QtQuick
import Tessellane.Components

// The one view for pictures from a server. Given only a width or only a height, it keeps the picture's ratio.
Item {
    id: view

    // As the server tells it.
    property string address
    // What it shows, if its address is another one each time: then it is loaded only once.
    property alias content: remote.content
    // Lets the server know who wants it. Only for what the server gives to its user alone, and never where others can
    // set the address: asking may cost credits.
    property bool asUser: false
    property real aspectRatio: 0

    property alias fit: picture.fit
    property real radius: 0
    property int fadeInDuration: 200
    property int fadeOutDuration: 120
    // Stands behind it until it has come.
    property bool hasGround: true
    // Plays a picture that moves, such as a GIF. Others show how it begins.
    property bool plays: false

    // In pixels of the screen; 0 leaves them to the size of the view.
    property int decodeWidth: 0

    property bool showLoadingIndicator: true
    property real loadingIndicatorSize: 24
    property alias loadingIndicatorColor: indicator.color
    property Component errorView: Icon {
        name: "broken_image"
        size: 28
        color: Theme.shade("#59000000", "#59FFFFFF")
    }

    readonly property real shownRatio: aspectRatio || remote.ratio
    readonly property bool ready: remote.state === RemotePicture.Ready
    readonly property bool failed: remote.state === RemotePicture.Failed

    // A picture that is there from the start just is there.
    property bool fades: false
    // Else the height follows the width, which then may not follow the height.
    property bool hasOwnHeight: false
    Component.onCompleted: {
        fades = !Motion.reduced
        hasOwnHeight = height !== implicitHeight
    }

    function retry() { remote.retry() }

    implicitWidth: hasOwnHeight ? height * (shownRatio || Number(failed)) : 0
    implicitHeight: shownRatio > 0 ? width / shownRatio : failed ? failure.implicitHeight : indicator.implicitHeight

    RemotePicture {
        id: remote

        readonly property real pixels: view.Screen.devicePixelRatio
        // Before it has its place, its height says nothing: the picture would be fetched twice.
        readonly property bool needsHeight: view.width > 0 ? view.fit === PictureView.Cover : view.hasOwnHeight

        address: view.address
        asUser: view.asUser
        size: view.decodeWidth > 0
              ? Qt.size(view.decodeWidth, 0)
              : Qt.size(Math.round(view.width * pixels),
                        needsHeight ? Math.round(view.height * pixels) : 0)
    }

    Loader {
        id: film
        active: view.plays
        sourceComponent: MovingPicture {
            address: view.address
            asUser: view.asUser
            size: remote.size
            running: view.Sight.isSeen
        }
    }

    Item {
        anchors.fill: parent
        visible: opacity > 0
        opacity: view.ready ? 0 : 1
        Behavior on opacity { enabled: view.fades; NumberAnimation { duration: view.fadeOutDuration } }

        CheckerBackground { anchors.fill: parent; radius: view.radius; visible: view.hasGround }
        ImageLoadingIndicator {
            id: indicator
            objectName: "indicator"
            anchors.centerIn: parent
            width: Math.min(size, view.width)
            visible: view.showLoadingIndicator && !view.failed
            size: 2.2 * view.loadingIndicatorSize
        }
        Loader {
            id: failure
            anchors.centerIn: parent
            active: view.failed
            sourceComponent: view.errorView
        }
    }

    PictureView {
        id: picture
        objectName: "picture"

        anchors.fill: parent
        image: film.item?.isPlaying ? film.item.image : remote.image
        radius: view.radius
        smooth: view.smooth
        opacity: view.ready ? 1 : 0
        Behavior on opacity { enabled: view.fades; NumberAnimation { duration: view.fadeInDuration } }
    }
}
