pragma Singleton
import QtQuick
import Tessellane.Components

// What a wide window has in its sidebar, for the buttons of narrow ones.
QtObject {
    function open() {
        Layers.open("Tessellane.Home/SettingsDrawer", {}, route => {
            if (route) // whoever signs in comes back here
                Router.push(route, route === "login" ? {redirect: Router.location} : {})
        })
    }
}
