pragma Singleton
import QtQuick
import Tessellane.Account
import Tessellane.Api
import Tessellane.Components

// Likes and keeps works for the reader, also when he signs in only for that.
QtObject {
    function like(artwork: var) { react(artwork, work => Artworks.like(work)) }
    function favorite(artwork: var) { react(artwork, work => Artworks.favorite(work)) }

    function react(artwork: var, reaction: var) {
        if (Auth.state.user)
            reaction(artwork)
        else
            LoginPrompt.ask(Texts.translate("loginPromptMessage"), isSignedIn => {
                if (isSignedIn)
                    reaction(Artworks.forNewUser(artwork))
            })
    }
}
